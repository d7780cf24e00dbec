import { refundApi, supplierRefundApi, type Carrier, type ReturnShipment } from '@/modules/refunds/refundApi'

/** How the goods of one kind of order go back. */
interface Shipments {
  delivery(): Promise<Carrier[]>
  sendRefund(shipment: ReturnShipment): Promise<unknown>
  /** The carrier is named by its code too. */
  sendsCode?: boolean
}

const shipmentsOf = ({ carriers, sendBack }: Pick<typeof refundApi, 'carriers' | 'sendBack'>): Shipments => ({
  delivery: () => carriers(),
  sendRefund: (shipment) => sendBack(shipment, { showLoading: true }),
})

const mall = shipmentsOf(refundApi)

/** Kinds with calls of their own; all others send back to the mall. */
const refunds = new Map<string, Shipments>([
  ['juhe_shop', { ...shipmentsOf(supplierRefundApi('juhe-shop/v1/default')), sendsCode: true }],
])

export const shipmentsOfKind = (key: string) => refunds.get(key) ?? mall
