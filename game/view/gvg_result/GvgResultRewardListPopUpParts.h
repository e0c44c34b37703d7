#pragma once
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_result/GvgRewardParts.h"

namespace Varek::View::GvgResult {

// What a battle has brought the guild and the player.
class GvgResultRewardListPopUpParts : public PopupView {
 public:
  struct InitData {
    std::vector<GvgRewardModel> gvgRewardModelList;
    std::optional<Data::GvgOutBattle::UseSpReward> useSpReward;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  // For the SP that the player has found.
  class SpRecoveryRewardParts : public Component {
   public:
    void Show(const Data::GvgOutBattle::UseSpReward& reward);

   private:
    WIRED(Text, spRecoveryValueText);
    WIRED(Text, spRecoveryRewardValueText);
    WIRED(ObjectPartView, spRecoveryRewardObjectPartView);
  };

  WIRED(SpRecoveryRewardParts, spRecoveryRewardParts);
  WIRED(GvgRewardBlocks, blocks);
  WIRED(Text, noRewardText);
  WIRED(HidePagePopupButton, closeButton);
};

// "Gold ×1,200"
std::string SpRewardText(const Data::GvgOutBattle::UseSpReward& reward);

}  // namespace Varek::View::GvgResult
