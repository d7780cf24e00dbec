import { h } from 'vue'
import { defineStaffSettings } from '@/modules/backOffice/defineStaffSettings'
import { zentaroStaff } from '@/utils/session/backOffices'
import AvatarRow from './AvatarRow.vue'
import { officePage } from './officePage'

export default officePage(defineStaffSettings({ office: zentaroStaff, menu: [], rows: () => h(AvatarRow) }))
