import { definePickUpParcel } from '@/modules/cloudStock/definePickUpParcel'

export default definePickUpParcel()
