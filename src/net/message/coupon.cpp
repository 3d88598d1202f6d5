/*
 * Instantiates Layouts for the reply that carries the coupon number.
 */
#include "net/message/coupon.h"

namespace {
const Layouts<GC_Get_Coupon_InfoMessage> messages;
}
