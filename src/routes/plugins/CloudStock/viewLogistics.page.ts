import { definePickUpParcel } from '@/editions/cloudStock/definePickUpParcel'

export default definePickUpParcel()
