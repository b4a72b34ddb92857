/*
 * Gives the maintenance home screen fixed answers: two counts and one vehicle due for upkeep.
 * Nothing here follows the state of the repairs or tasks, so the figures never change.
 */
import { serviceStation } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { defineEndpoints } from '../../framework/feature';

export const maintenanceHomeEndpoints = defineEndpoints(({ form, none }) => {
  none('/api/carMaintainMonitor/selectStayNum', () => 2);
  form('/api/carRepair/service/receiveStayMaintain', () => 3);
  none('/api/carMaintainMonitor/driver/selectList', () => [
    {
      carMaintainId: 1,
      carId: tractors[0].id,
      servicerName: serviceStation.name,
      managerName: '王守义',
      managerPhoneNo: '13800002001',
    },
  ]);
});
