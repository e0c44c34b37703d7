#pragma once
#include "game/model/mission/MissionMstModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

namespace Varek::View::Mission {

// All that some missions have brought, and a word to who has taken as many as can be taken at once.
class MissionRewardView : public Component {
 public:
  static constexpr size_t MaxMissionRewardCount = 20;
  using Missions = std::vector<Model::Mission::MissionMstModel>;

  void SetData(const Missions& missionMstModelList);

 private:
  WIRED(Text, missionRewardText);
  WIRED(Text, warningWordText);
};

class MissionRewardResultPopupParts : public Common::RowsPopup {
 public:
  struct InitialData {
    MissionRewardView::Missions missionMstModelList;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED_AS(Common::ScrollingRows<MissionRewardView>, missionRewardView, "scrollView");
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::MissionRewardResultPopupParts;
}  // namespace Varek
