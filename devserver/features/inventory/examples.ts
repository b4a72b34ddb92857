/*
 * Serves the sample photos shown beside the photo places of an inventory. The pictures are held as
 * state in two groups, one for trailers and one for tractors, and the single endpoint picks a
 * group by the name in the request. The number at the end of a key is part of the place's name:
 * trailerBody1 and trailerBody2 are two places with a picture each.
 */
import { defineEndpoints, defineState } from '../../framework/feature';

/** The example picture of each photo place, by group. */
const examplePictures = defineState(({ files }) => ({
  trailerInventory: {
    trailerFrontCenter1: files.picture('trailer', '正前方'),
    trailerBody1: files.picture('trailer', '左侧'),
    trailerBody2: files.picture('trailer', '右侧'),
    boxNameplate1: files.picture('certificate', '箱体铭牌'),
    chassisFrameNameplate1: files.picture('certificate', '骨架铭牌'),
    trailerVinChassis1: files.picture('certificate', '车架号'),
    spareTire1: files.picture('tyre', '左备胎'),
    spareTire2: files.picture('tyre', '右备胎'),
    wheelHubPhoto1: files.picture('tyre', '轮毂'),
    wheelEndCapLube1: files.picture('tyre', '轮端盖'),
    carPlatePhoto1: files.picture('trailer', '车牌'),
    trailerDoubleCert1: files.picture('certificate', '双证'),
  },
  carInventory: {
    carPlatePhoto1: files.picture('truck', '车牌'),
    tractorBody1: files.picture('truck', '左前方'),
    tractorBody2: files.picture('truck', '右后方'),
    cabInterior1: files.picture('dashboard', '驾驶位'),
    cabInterior2: files.picture('dashboard', '卧铺'),
    vinChassis1: files.picture('certificate', '车架号'),
    instrumentCluster1: files.picture('dashboard', '码表'),
    vehicleNameplate1: files.picture('certificate', '车辆铭牌'),
    doubleCertAndSpareKey1: files.picture('certificate', '双证及钥匙'),
    wheelEndCapLube1: files.picture('tyre', '轮端盖'),
  },
}));

/**
 * Both groups get the same uploadCount, as wheelEndCapLube1 exists in each of them. The count is
 * text, '2', not a number.
 */
export const exampleEndpoints = defineEndpoints(({ json, use }) => {
  json<{ groupName: 'trailerInventory' | 'carInventory' }>(
    '/api/basicDataPub/example/selectAnnexByGroupName',
    ({ groupName }) => ({ pic: use(examplePictures)[groupName], uploadCount: { wheelEndCapLube1: '2' } }),
  );
});
