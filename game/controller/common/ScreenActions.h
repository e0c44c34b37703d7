#pragma once
#include "game/net/gvg_out_battle/GetGvgViewParamsRes.h"

namespace Varek::Controller::Common {

// Hands the header the answer that a tap on its guild battle button has fetched. Its next refresh then asks nothing.
void RefreshHeaderButton(const Net::Http::GvgOutBattle::GetGvgViewParamsRes& res);

}  // namespace Varek::Controller::Common
