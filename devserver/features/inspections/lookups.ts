/*
 * Answers the searches that an inspection form offers for places and people, from the seeded
 * centres and drivers. The people are prepared once, with the employee id as `code`, and shared by
 * the routes.
 */
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { defineEndpoints } from '../../framework/feature';
import { like } from '../../framework/rows';

const people = drivers.map(({ driverName, empId, fleetName }) => ({ name: driverName, code: empId, fleetName }));

export const inspectionLookups = defineEndpoints(({ json, form }) => {
  json<{ locationName: string }>('/api/tyreReport/selectRecentLocation', ({ locationName }) =>
    like(Object.values(centres), locationName, 'name', 'code'),
  );
  form('/api/basicDataPub/driver/selectAllDriverByNameAndEmpId', ({ driverData }) =>
    like(people, driverData, 'name', 'code'),
  );
  form('/api/basicDataPub/emp/selectByNameAndType', ({ empName }) => like(people, empName, 'name'));
  // The prefix of the id alone decides the department above, even for someone unknown, whose
  // `deptName` is then undefined.
  form('/api/basicDataPub/ehr/getVqInfoVoByEmpId', ({ empId = '' }) => ({
    grandDeptName: empId.startsWith('external') ? '共建车队' : '华东运输部',
    deptName: people.find(({ code }) => code === empId)?.fleetName,
  }));
});
