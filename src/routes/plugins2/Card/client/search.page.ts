export { customerSearch as default } from '@/editions/businessCards/customerSearch'
