#pragma once
#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"

namespace Varek::Net::Http::Common {

// For calls that change what the player holds without saying how: it is read anew from the server when it is next
// needed.
//
//   static constexpr PlainCall<SetBookieRes, SetBookieReq> SetBookie{"/api/…", ForgetItems<SetBookieRes>};
template <class Res>
void ForgetItems(const Res&) {
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
}

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::ForgetItems;
}  // namespace Varek
