#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/deck/DeckModel.h"
#include "game/net/gve_out_battle/GveRecords.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/job/JobParts.h"

// The jobs that bring more score at a raid's boss.
namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::StageInfo;

class GveSpecialEffectCharacterList : public Component {
 public:
  void SetUi(const DeckModel& deckModel, const StageInfo& stageInfo, int characterMstId);

 private:
  WIRED(JobParts, jobParts);
  WIRED(Text, characterName);
  WIRED(Text, specialExplanation);
  WIRED(Image, blockObj);  // it doesn't count
  WIRED(Text, blockText);  // because …
};

// The deck's own job comes first. "GveSpecialEffectPopup"
class GveSpecialEffectPopup : public PopupView {
 public:
  struct InitData {
    Ptr<DeckModel> deckModel;
    StageInfo stageInfo;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(ScrollView, characterScroll);
  WIRED_TEMPLATE(GveSpecialEffectCharacterList, gveSpecialEffectCharacterListPrefab);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveSpecialEffectPopup;
}
