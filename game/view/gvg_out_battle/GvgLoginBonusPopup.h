#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/gvg_out_battle/GvgLoginBonusModels.h"
#include "game/view/common/popup/HidePopupButtons.h"
#include "game/view/my_page/popup/StampPartsView.h"

namespace Varek::View::GvgOutBattle {

// The stamp card for the days of a month on which the player has fought for the guild. A day that has just been counted
// is stamped, and then the card shows the next reward. The screen closes it: ILoginBonusEventHandler.
class GvgLoginBonusPopup : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;  // a GvgLoginBonusPopupJoinedData
  void DoShow(SceneObject& container, Callback<> action, float delay) override;

 private:
  using Reward = Model::GvgOutBattle::GvgLoginBonusRewardMstModel;

  // A line at the foot of the card, which slides in and out.
  class BonusLine : public Component {
   public:
    void Appear(const std::string& reward);
    void Slide(bool isIn) { animator->SetTrigger(isIn ? "TransitionIn" : "TransitionOut"); }

   private:
    WIRED_SELF(Animator, animator);
    WIRED(Text, rewardText);
  };

  int Today() const { return bonus->gvgLoginBonusDataRecord.dayCount - 1; }  // below 0: none has been counted yet
  void SetHeader();
  void SetRewardList();
  void SetFooter();
  void Stamp(int day, const char* trigger);
  void ShowNextReward(const Reward& reward);
  Reward NextReward() const;
  Routine ShowNextRewardLater();

  WIRED(Text, defaultHeader);
  WIRED(Text, specialHeader);
  WIRED(Text, gvgLoginBonusSubTitleText);
  WIRED(ScrollView, gvgRewardListRectTrans);
  WIRED_TEMPLATE(StampPartsView, gvgRewardPartsPrefab);
  WIRED(BonusLine, gvgCurrentRewardParts);
  WIRED(BonusLine, gvgNextRewardParts);
  WIRED(StampPartsView, gvgNextRewardPartsView);
  WIRED(BonusLine, gvgNotHaveNextRewardParts);
  WIRED(HideLoginBonusPopupButton, closeButton);

  Ptr<const GvgLoginBonusPopupJoinedData> bonus;
  std::vector<Ref<StampPartsView>> rewardPartsList;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgLoginBonusPopup;
}
