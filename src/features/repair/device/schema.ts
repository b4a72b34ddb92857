/*
 * Describes the form for reporting a faulty device. Its keys are those of DeviceFault, since the
 * create screen sends the form's values under the same names; device, plate and time of damage are
 * required.
 */
import { textOption } from '@/core/helpers/options';
import { plateField, schemaOf } from '../shared/fields';

/**
 * Serves as both the only option and the default, so the required field starts out filled.
 */
const ETC = 'ETC设备';

export const schema = schemaOf({
  repairDeviceType: {
    label: '报修硬件',
    widgetName: 'select',
    options: [textOption(ETC)],
    default: ETC,
    rules: { required: '请选择报修硬件' },
    props: { placeholder: '请选择报修硬件' },
  },
  carId: plateField('车牌号', { placeholder: '请选择车牌号' }, { required: '请选择车牌号' }),
  deviceDamageTime: {
    label: '硬件损坏时间',
    widgetName: 'datetimepicker',
    rules: { required: '请选择损坏时间' },
    props: { mode: 'datetime', placeholder: '请选择损坏时间' },
  },
  photoVideoMessage: {
    label: '照片/视频(限2个)',
    type: 'array',
    widgetName: 'mediaMultiUpload',
    props: { mediaType: 'mixed', maxCount: 2 },
  },
  problemDescription: {
    label: '问题简单描述',
    widgetName: 'textarea',
    props: { maxLength: 250, placeholder: '请输入问题简单描述' },
  },
});
