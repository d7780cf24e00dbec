export { default } from '@/modules/cloudStock/pickUpOrders'
