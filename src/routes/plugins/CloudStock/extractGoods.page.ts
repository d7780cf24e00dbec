export { default } from '@/editions/cloudStock/pickUpOrders'
