export { default } from '@/modules/cloudStock/earnings'
