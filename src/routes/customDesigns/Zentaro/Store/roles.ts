import type { ZentaroStaffInfo } from '@/utils/session/backOffices'

/** Who runs a clinic sees its money, and whom it employs. */
export const isAdministrator = ({ role_id }: Partial<ZentaroStaffInfo>) => Number(role_id) === 1
