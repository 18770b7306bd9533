/*
 * Fills the main workspace with sample beds on import: three floors of ten rooms, where a room's
 * place on its floor decides both the kind and the number of its beds.
 */
import { workspaces } from '../workspaces/samples.ts';
import { beds, floors, rooms } from './beds.ts';

const FLOORS = [2, 3, 4];
const ROOMS = 10;

const kinds = [
  {
    type_bed: 'Giường hồi sức',
    price: 850_000,
    insurance_price: 427_000,
    description: 'Có máy theo dõi, oxy và máy hút tại giường.',
  },
  {
    type_bed: 'Giường thường',
    price: 350_000,
    insurance_price: 212_600,
    description: 'Phòng bốn giường, có máy lạnh và nhà vệ sinh riêng.',
  },
  {
    type_bed: 'Giường dịch vụ',
    price: 1_500_000,
    insurance_price: 0,
    description: 'Phòng ba giường, có chỗ nghỉ cho người nhà.',
  },
] as const;

const kindOf = (room: number) => {
  if (room === 1) return kinds[0];
  return room > 6 ? kinds[2] : kinds[1];
};

for (const storey of FLOORS) {
  const floor = floors.add({ clinicId: workspaces.main.id, Name: `Tầng ${storey}` });
  for (let place = 1; place <= ROOMS; place++) {
    const room = rooms.add({ floor, number: String(storey * 100 + place) });
    // Has to agree with `kindOf`, which gives places 7 to 10 the kind described as a room for
    // three. A floor so has 6 × 4 + 4 × 3 = 36 beds, with names like 201-1.
    const count = place > 6 ? 3 : 4;
    for (let bed = 1; bed <= count; bed++)
      beds.add({ ...kindOf(place), room, name: `${room.number}-${bed}` });
  }
}
