/*
 * Gives the screens around a guild battle their common answers to buttons: on to the opponent's
 * page or a battle's result, or a short message where there is nothing to open. It also supplies
 * the error handler for requests without which a screen can't go on.
 */
#include "game/controller/gvg_out_battle/GvgOutBattleScreen.h"

#include "framework/http/brisc/BriscResContainer.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::GvgOutBattle {

void GvgOutBattleScreen::OnGvgEnemyGuildButtonClicked(int guildDataId) {
  // The id isn't checked here; dissolved and hidden opponents have handlers of their own below,
  // which only show a message.
  GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
}

void GvgOutBattleScreen::OnUltimateArtInfoButtonClicked(
    const Data::GvgOutBattle::GvgUltimateArtInfo& gvgUltimateArtInfo) {
  OnShowPopup("SummonGodInfomationPopUpParts", SummonGodInfomationInitialData{IsBeforeBattle(), gvgUltimateArtInfo});
}

void GvgOutBattleScreen::OnGvgResultDetailButtonClicked(bool isActiveButton, int gvgDataId, int battleNum) {
  // An inactive button still reports its click, and that is ignored.
  if (!isActiveButton) return;
  OnTransitionSceneStart(std::string(NameOf(SceneType::GvgResult)),
                         GvgResultInitialData{gvgDataId, battleNum, true, false});
}

void GvgOutBattleScreen::OnGvgEnemyGuildCloseButtonClicked() {
  constexpr TextKey isDisbanded{22866};
  Tell(isDisbanded());
}

void GvgOutBattleScreen::OnGvgBlindEnemyGuildButtonClicked() {
  constexpr TextKey isSecret{51673};
  Tell(isSecret());
}

void GvgOutBattleScreen::Tell(const std::string& message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message, .isAndroidBackEnable = true});
}

std::function<void(const std::vector<BriscResError>&)> GvgOutBattleScreen::LeaveAfterError() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    // The mask goes first, as it may still be up from loading; the screen is left only after the
    // popup with the errors.
    IEventMask::Instance()->Hide(MaskType::Transition);
    OnShowErrorPopup(errors, [this] { Leave(); });
  });
}

}  // namespace Varek::Controller::GvgOutBattle
