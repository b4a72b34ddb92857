/*
 * Describes what a driver must enter for each certificate and translates between form and server.
 * certificateOf picks the description for a reminder, and the other functions work from it:
 * formItems lists the fields, valuesOf fills them from an earlier report, and reportOf builds the
 * new report. Field names and server names meet only in sentAs.
 */
import dayjs from 'dayjs';
import { Icons } from '@/components/Icons';
import {
  ADD_DRIVER_LICENSE_CODE,
  ADD_JOB_CERTIFICATE_CODE,
  EXPIRE_DRIVER_LICENSE_CODE,
  EXPIRE_JOB_CERTIFICATE_CODE,
} from '@/core/enums';
import { DATE } from '@/core/helpers/time';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import type { DateValue } from '@/forms/widgets/date/dateText';
import { time } from '@/icons/fields';
import type { CertificatePhotos, CertificateReport, EarlierReport, ReminderRecord } from './types';

type PhotoName = 'driverLicenseFront' | 'driverLicenseBack' | 'jobCertificate';

export type CertificateValues = Partial<Record<PhotoName, string>> & { expireTime?: DateValue };

export interface Certificate {
  dateLabel: string;
  photos: { name: PhotoName; label: string; sentAs: keyof CertificatePhotos }[];
}

const DRIVER_LICENSE: Certificate = {
  dateLabel: '驾驶证到期时间',
  photos: [
    { name: 'driverLicenseFront', label: '驾驶证正本', sentAs: 'driveCardAnnexCopy' },
    { name: 'driverLicenseBack', label: '驾驶证副本', sentAs: 'driveCardAnnex' },
  ],
};

const JOB_CERTIFICATE: Certificate = {
  dateLabel: '从业证到期时间',
  photos: [{ name: 'jobCertificate', label: '从业资格证书', sentAs: 'certificateAnnex' }],
};

/**
 * Renewing and first uploading ask for the same photos and date, so two kinds share each
 * description.
 */
const BY_KIND: Partial<Record<number, Certificate>> = {
  [EXPIRE_JOB_CERTIFICATE_CODE]: JOB_CERTIFICATE,
  [ADD_JOB_CERTIFICATE_CODE]: JOB_CERTIFICATE,
  [EXPIRE_DRIVER_LICENSE_CODE]: DRIVER_LICENSE,
  [ADD_DRIVER_LICENSE_CODE]: DRIVER_LICENSE,
};

export const certificateOf = ({ todoType }: ReminderRecord) => (todoType ? BY_KIND[todoType.key] : undefined);

export const formItems = ({ photos, dateLabel }: Certificate): FormFieldItem<CertificateValues>[] => [
  ...photos.map(
    ({ name, label }): FormFieldItem<CertificateValues> => ({
      name,
      label,
      type: 'upload',
      uploadNeedMark: true,
      rules: { required: '照片不能为空' },
    }),
  ),
  {
    name: 'expireTime',
    label: dateLabel,
    type: 'dateTime',
    mode: 'date',
    placeholder: '请选择时间',
    rules: { required: '时间不能为空' },
    extra: <Icons xml={time} size={18} />,
  },
];

/**
 * Whatever the earlier report lacks becomes an empty string, which the required rules refuse. An
 * empty report thus gives an empty form.
 */
export const valuesOf = ({ photos }: Certificate, { annexInfo, expireDate }: EarlierReport): CertificateValues => ({
  ...Object.fromEntries(photos.map(({ name, sentAs }) => [name, annexInfo?.[sentAs] ?? ''])),
  expireTime: expireDate ?? '',
});

/**
 * Only the photos of this certificate are sent. Call it after the rules have passed: dayjs takes
 * an undefined date as the present moment, so a skipped check could report today as the expiry
 * date.
 */
export const reportOf = (
  item: ReminderRecord,
  { photos }: Certificate,
  values: CertificateValues,
): CertificateReport => ({
  driverEmpId: item.driverEmpId,
  todolistId: item.id,
  reportType: item.todoType?.name,
  expireDate: dayjs(values.expireTime).format(DATE),
  annexInfo: Object.fromEntries(photos.map(({ name, sentAs }) => [sentAs, values[name]])),
});
