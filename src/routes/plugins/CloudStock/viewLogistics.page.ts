export { default } from '@/modules/cloudStock/pickUpParcel'
