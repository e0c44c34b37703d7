// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/quest_battle/QuestBattleArtPopups.h"

// The tutorial's question before an art.
namespace Varek::View::QuestBattle {

// The popup that asks before an art is used in the tutorial, with its buttons and opening data.
// SetData copies the two ids from the data into the prepare button, which hands them to the
// controller when clicked.
class QuestTutorialPrepareArtButton : public BaseButton<IQuestTutorialEventHandler> {
 public:
  // Both stay 0 until SetData fills them, so they must be set before a click.
  int artMstId{}, cardMstId{};

 private:
  void Execute(IQuestTutorialEventHandler& controller) override { controller.OnClickUseArt(artMstId, cardMstId); }
};

class QuestTutorialArtPopupClose : public ClickButton<&IQuestTutorialEventHandler::OnArtPopupClose> {};

struct QuestTutorialConfirmArtPopupParam {
  int artMstId{}, cardMstId{};
  bool isUsed{};
  int currentSp{};
  bool isPlaying{}, userAlreadyUsedArt{};
};

class QuestTutorialConfirmArtPopupView : public ConfirmArtPopupBase {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  using Buttons = Choice<QuestTutorialPrepareArtButton, QuestTutorialArtPopupClose>;

  WIRED(Text, titleText);
  WIRED(Buttons, prepareButtonGroup);
  // Kept outside the group, so it can be shown while the group is switched off.
  WIRED(QuestTutorialArtPopupClose, CloseButton);
};

}  // namespace Varek::View::QuestBattle
