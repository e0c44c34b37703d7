#pragma once
#include "engine/ui/control/Toggle.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

// Asks the player to join a guild, or its battles. The three differ in their words and buttons.
class SolicitationPopup : public PopupView {
 public:
  struct InitialData {
    std::string assetBundleName, resourceName;
    std::string timeText;  // of the guild's battle; may be empty
    int dontShowDays{};
    Callback<> keepAway;  // as the popup goes, when the player has asked for those days
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void OnDestroy() override;

  WIRED(Text, title);
  WIRED(Image, banner);
  WIRED(Text, explanation);
  WIRED(Text, colosseumTimeText);
  WIRED(Toggle, dontShowToggle);
  PictureLoad pictureLoad;
  Callback<> onGone;
};

class GuildSolicitationPopup : public SolicitationPopup {
  WIRED(GuildSolicitationPopupCancelButton, closeButton);
};

class ColosseumSolicitationPopup : public SolicitationPopup {
  WIRED(ColosseumSolicitationPopupCancelButton, closeButton);
  WIRED(ColosseumSolicitationPopupDetailButton, detailButton);
};

class ColosseumComebackSolicitationPopup : public SolicitationPopup {
  WIRED(ColosseumComebackSolicitationPopupCancelButton, closeButton);
  WIRED(ColosseumComebackSolicitationPopupDetailButton, detailButton);
};

}  // namespace Varek::View::MyPage
