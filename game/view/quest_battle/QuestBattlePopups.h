#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/battle/BattleButtons.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::QuestBattle {

class QuestBattleRetireOnMenuPopupView : public PopupView {
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(Common::QuestBattleRetireYesButtonView, retireButton);

  void OnStart() override;
  void OnUpdate() override;
};

class QuestBattleConfirmStopAutoLapPopupView : public PopupView {
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(Common::QuestBattleStopAutoLapYesButton, stopButton);

  void OnStart() override;
};

// Opens when the player's character has fallen, and follows the party: while others fight it only informs; once all are
// down it offers to revive them for crystals, and gives the battle up when nobody decides. It closes when the player is
// alive again, or the battle over.
class QuestBattleRetireOnDeathPopupView : public PopupView {
 public:
  static Ref<QuestBattleRetireOnDeathPopupView> Instance();

  void SelectWait();
  void SelectRetire() { Ask(Question::Retire); }
  void SelectRevival();
  void DeselectToBase() { Ask(Question::None); }

 private:
  enum class Question { None, Retire, Revival };

  // A panel: words and two buttons.
  template <class Left, class Right>
  class Panel : public Component {
   public:
    WIRED(Text, message);
    WIRED(Left, leftButton);
    WIRED(Right, rightButton);
  };
  class Choice : public Panel<Button, Button> {
   public:
    WIRED(HidePagePopupButton, waitButton);
  };
  using Waiting = Panel<Button, HidePagePopupButton>;
  using Retiring = Panel<Button, Common::QuestBattleRetireYesButtonView>;
  using Reviving = Panel<Button, Common::QuestBattleRevivalYesButtonView>;
  class LegalButton : public ClickButton<&Common::IQuestBattleUiEventHandler::OnShowWebViewPopup> {};

  WIRED(Text, titleText);
  WIRED(Choice, basePopup);
  WIRED(Waiting, deathSingle);
  WIRED(Retiring, retireSelected);
  WIRED(Reviving, revivalSelected);
  WIRED(Text, crystalValueText);
  WIRED(Text, countText);
  WIRED(LegalButton, legalButton);
  Question question{};
  int limitContinueCount{}, crystalsAtStart{};
  TaskHandle countDown;
  bool isClosing{};

  void OnStart() override;
  void OnUpdate() override;
  void Ask(Question value);
  void WriteTexts();
  Routine OfferRevival();
  Routine CountDown();
  void Close();
};

}  // namespace Varek::View::QuestBattle
