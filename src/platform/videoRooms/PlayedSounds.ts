import { playAudio } from '../media/playAudio';

type Playing = { stream: MediaStream; sound: ReturnType<typeof playAudio> };

/** The sounds that arrive from the others, by the ids of their tracks */
export class PlayedSounds {
  private readonly playing = new Map<string, Playing>();
  private readonly volumes = new Map<string, number>();
  private audible: readonly string[] = [];

  play(stream: MediaStream) {
    this.playing.get(stream.id)?.sound.stop();
    const sound = playAudio(stream);
    sound.setVolume(this.volumes.get(stream.id) ?? 1);
    this.playing.set(stream.id, { stream, sound });
    this.mix(stream);
  }

  stop(trackId: string) {
    this.playing.get(trackId)?.sound.stop();
    this.playing.delete(trackId);
    this.volumes.delete(trackId);
  }

  /** Only these can be heard, even if others are still arriving. */
  hearOnly(trackIds: readonly string[]) {
    this.audible = trackIds;
    for (const { stream } of this.playing.values()) this.mix(stream);
  }

  /** From 0 to 1, also for a sound that is yet to come */
  setVolume(trackId: string, volume: number) {
    this.volumes.set(trackId, volume);
    this.playing.get(trackId)?.sound.setVolume(volume);
  }

  private mix(stream: MediaStream) {
    const isAudible = this.audible.includes(stream.id);
    for (const track of stream.getAudioTracks()) track.enabled = isAudible;
  }
}
