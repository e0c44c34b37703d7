// What a battle's result asks and tells about watching it again.
#include "engine/ui/control/Toggle.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/view/gvg_battle/replay/GvgReplayButtons.h"
#include "game/view/gvg_out_battle/GvgFavoriteReplayPopUpParts.h"
#include "game/view/gvg_out_battle/GvgOutBattleButtons.h"

namespace Varek::View::GvgOutBattle {

PREFAB("Popup/GvgResult/GvgFavoriteReplayPopupParts", GvgFavoriteReplayPopUpParts);

template <class Button>
class ReplayQuestion : public PopupView {
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(Button, okButton);
  WIRED(HidePagePopupButton, cancelButton);
};

class GvgGoReplayScenePopup : public ReplayQuestion<GvgGoReplayScenePopupOkButton> {};
PREFAB("Popup/GvgResult/GvgGoReplayScenePopup", GvgGoReplayScenePopup);

// A master can switch the recordings on.
class GvgReplayNoRecodingPopup : public ReplayQuestion<GvgGoGuildInfoButton> {};
PREFAB("Popup/GvgResult/GvgReplayNoRecodingPopup", GvgReplayNoRecodingPopup);

class GvgUnsetFavoriteRecodingDataPopup : public ReplayQuestion<GvgUnsetFavoriteRecodingDataOKButton> {};
PREFAB("Popup/GvgResult/GvgUnsetFavoriteRecodingDataPopup", GvgUnsetFavoriteRecodingDataPopup);

// There is no room for another one.
class GvgFavoriteAddErrorGoMuseumPopup : public ReplayQuestion<GvgResFavoriteGoMuseumButton> {};
PREFAB("Popup/GvgResult/GvgFavoriteAddErrorGoMuseumPopup", GvgFavoriteAddErrorGoMuseumPopup);

// The result then shows that the battle is a favourite.
class GvgFavoriteAddEndGoMuseumPopup : public PopupView {
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(GvgResFavoriteGoMuseumButton, okButton);
  WIRED(GvgAddFavoriteEndOkButton, cancelButton);
};
PREFAB("Popup/GvgResult/GvgFavoriteAddEndGoMuseumPopup", GvgFavoriteAddEndGoMuseumPopup);

// In a replay: for which guilds the lines to targets are drawn. The marks of the toggles follow by themselves.
class GvgReplayShowTargetPopupParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* given = data.As<GvgReplayShowTargetPopupParam>();
    if (!given) return false;
    closeButton->ownGuildToggle = ownGuildToggle;
    closeButton->enemyGuildToggle = enemyGuildToggle;
    ownGuildToggle->SetOnSilently(given->isOnOwnTargetLine);
    enemyGuildToggle->SetOnSilently(given->isOnEnemyTargetLine);
    return true;
  }
  void OnReset() {
    ownGuildToggle->SetOn(false);
    enemyGuildToggle->SetOn(false);
  }

 private:
  void OnCreate() override {
    resetButton->onClick.Add({this, &GvgReplayShowTargetPopupParts::OnReset});
    closeButton->onClick.Add([this] { CurrentScreen::HidePopup(this); });
    androidBackKeyAction = [this] { closeButton->OnPointerClick({}); };
  }

  WIRED(Text, titleText);
  WIRED(Toggle, ownGuildToggle);
  WIRED(Toggle, enemyGuildToggle);
  WIRED(Button, resetButton);
  WIRED(GvgBattle::GvgReplayShowTargetPopupCloseButton, closeButton);
};
PREFAB("Popup/GvgBattleControllerVer2/GvgReplayShowTargetPopupParts", GvgReplayShowTargetPopupParts);

}  // namespace Varek::View::GvgOutBattle
