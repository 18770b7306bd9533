import type { BedDetail, RoomLocation } from '../../src/api/records/beds.ts';
import { Table } from '../Table.ts';

type FloorRow = RoomLocation & { clinicId: number };

type RoomRow = { id: number; number: string; floor: FloorRow };

export type BedRow = Omit<BedDetail, 'rooms'> & { name: string; room: RoomRow };

export const floors = new Table<FloorRow>(41);
export const rooms = new Table<RoomRow>(17_001);
export const beds = new Table<BedRow>(17_101);

export const nameOfRoom = ({ number }: RoomRow) => `Phòng ${number}`;

/** On the floors with these numbers; without any, all of them. */
export const isOnFloors = ({ room }: BedRow, floorIds: number[]) =>
  floorIds.length === 0 || floorIds.includes(room.floor.id);

export const bedsOfClinic = (clinicId: number, floorIds: number[] = []) =>
  beds.rows.filter((bed) => bed.room.floor.clinicId === clinicId && isOnFloors(bed, floorIds));
