#pragma once
#include "game/view/gvg_battle/replay/GvgReplayButtons.h"

namespace Varek::View::Chat {

// The switch below a replay that shows who aims at whom.
class GvgReplayFooterPartsView : public Component {
 public:
  void Initialize() { OnShowTargetButton(false); }
  void OnShowTargetButton(bool isOn) {
    showTargetOpenButton->GetObject().SetActive(!isOn);
    showTargetCloseButton->GetObject().SetActive(isOn);
  }

  WIRED(GvgBattle::GvgReplayShowTargetButton, showTargetOpenButton);
  WIRED(GvgBattle::GvgReplayShowTargetButton, showTargetCloseButton);

 private:
  void OnCreate() override { Initialize(); }
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::GvgReplayFooterPartsView;
}
