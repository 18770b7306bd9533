import type { DoctorWorkingTime, DoctorWorkingTimeBody } from '../../src/api/records/workspaces.ts';
import { type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { ownClinic, workspacesOf } from '../workspaces/workspaces.ts';
import {
  changeWorkingTime,
  type RoomWeek,
  roomById,
  roomsOfClinic,
  workingTimeOf,
} from './workingTime.ts';

const view = ({ cr_id, week_days }: RoomWeek): DoctorWorkingTime => ({
  consulting_room: { id: cr_id, name: roomById(cr_id)?.name ?? '' },
  list_week_days: week_days.map(({ week_day, status, slots }) => ({
    week_day,
    week_day_status: status,
    working_slot: slots.map(({ start, end }) => ({ original_range: `${start}-${end}` })),
  })),
});

const own = ({ account }: Call, doctorId: unknown) => {
  if (Number(doctorId) !== account.doctorId) throw refusal(403, { message: 'Not your own week' });
  return account.doctorId;
};

export const workingTimeRequests: Requests = {
  'GET api/doctor/consulting-rooms': (call) =>
    envelope(paginator(roomsOfClinic(ownClinic(call, call.query.get('clinic_id'))), call.query)),
  'GET api/go/core/cr/listAllCrByDoctor/:id': (call) => ({
    data: workspacesOf(own(call, call.params.id)).flatMap(({ id }) => roomsOfClinic(id)),
  }),
  'GET api/go/core/drWt/:id': (call) => ({
    data: workingTimeOf(own(call, call.params.id)).map(view),
  }),
  'POST api/go/core/drWt': (call) => {
    const { doctor_id, list_dr_wt } = call.body as DoctorWorkingTimeBody;
    const doctorId = own(call, doctor_id);
    // Patients of another hospital would be offered visits to him there.
    for (const { cr_id } of list_dr_wt) ownClinic(call, roomById(cr_id)?.clinic_id);
    changeWorkingTime(doctorId, list_dr_wt);
    return { data: workingTimeOf(doctorId).map(view) };
  },
};
