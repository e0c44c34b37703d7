#pragma once
#include "game/config/SceneType.h"
#include "game/net/gvg_out_battle/GetGvgViewParamsRes.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::Controller::Common {

class BaseController;

// Closes a message that has nothing but its OK, as that button does. False: the popup is something else.
bool ConfirmMessage(BaseController& screen, const Ref<View::Common::PopupView>& popup);

// For screens where the back key closes every popup, whatever these say. False: there is none.
bool CloseByBackKey(BaseController& screen);

// Where a button of the header leads: on that very page it does nothing.
void OpenFromHeader(BaseController& screen, SceneType page);

// For whoever has no browser. A page of the game's own site opens in the game; of any other one the player reads the
// address, and opens it elsewhere.
void ShowOutsidePage(BaseController& screen, const std::string& url, Callback<> after = {});

// Hands the header the answer that a tap on its guild battle button has fetched. Its next refresh then asks nothing.
void RefreshHeaderButton(const Net::Http::GvgOutBattle::GetGvgViewParamsRes& res);

}  // namespace Varek::Controller::Common
