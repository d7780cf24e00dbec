export { default } from '@/editions/cloudStock/earnings'
