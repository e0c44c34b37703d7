// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/deck/detail/DeckCardSkillDetailParts.h"
#include "game/view/deck/status/DeckStatus.h"

namespace Varek::EventHandler::Deck {

class IDeckSetEventHandler {
 public:
  virtual void OnSet() = 0;
};

class IDeckCardEditEventHandler {
 public:
  virtual void OnEdit() = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek::View::Deck {

using EventHandler::Deck::IDeckCardEditEventHandler;
using EventHandler::Deck::IDeckSetEventHandler;

// A stored deck in a few plain numbers.
class DeckStatusParts : public Component {
 public:
  void Initialize(const Ptr<DeckModel>& deck);

 private:
  WIRED(Text, deckFireCardCountValueText);
  WIRED(Text, deckWaterCardCountValueText);
  WIRED(Text, deckWindCardCountValueText);
  WIRED(Text, deckTotalAttackCountValueText);
  WIRED(Text, deckTotalDefenceCountValueText);
  WIRED_OPTIONAL(Text, deckSetCountValueText);
  WIRED_OPTIONAL(Text, deckTotalCostValueText);
};

class DeckCardSkillDetailPopupView : public PopupView {
 public:
  WIRED(DeckCardSkillDetailParts, deckCardSkillDetailParts);
};

// The switch between the skills of two jobs, which begins with those from before.
class DeckSkillDetailConfirmParts : public TwoWayTabs {
 public:
  void Initialize() { OnSetCharacterSkillChengeButton(1); }
  void OnSetCharacterSkillChengeButton(int skillChengeType) { ShowChosen(skillChengeType == 0); }

 protected:
  void OnStart() override { Initialize(); }
};

class DeckSetButton : public ClickButton<&IDeckSetEventHandler::OnSet> {};

class DeckCardEditButton : public ClickButton<&IDeckCardEditEventHandler::OnEdit> {};

}  // namespace Varek::View::Deck
