#pragma once
#include "engine/ui/control/Button.h"
#include "game/model/card/CardModel.h"
#include "game/view/card/skill/SkillRow.h"

namespace Varek::View::Deck {

// Two tabs, of which the chosen one is covered by its lit twin.
class TwoWayTabs : public Component {
 public:
  void ShowChosen(bool isSecond);

  Callback<bool> onChosen;  // by the player: whether it is the second

 protected:
  void OnCreate() override;

 private:
  WIRED(Button, firstButton);
  WIRED(Button, secondButton);
  WIRED(Button, firstOnButton);
  WIRED(Button, secondOnButton);
};

// A skill's row in a deck's popup: without experience, and with a word for what no limit break has opened yet.
class DeckSkillRow : public Card::SkillRow {
 public:
  void SetLimitBreakSkill(const Card::SkillRowValues& skill);
  void SetLimitBreakArt(const std::string& effect, int limitBreakCount);

 private:
  WIRED(Text, lockedText);
};

// The sections that one card has.
class DeckCardSkillSections : public Component {
 public:
  void Show(const CardModel& card);
  void HideGvgSupportSkill() { gvgSupportSkill->GetObject().SetActive(false); }

 private:
  void ShowWeapon(const CardModel& card);
  void ShowArt(const CardModel& card);

  WIRED(DeckSkillRow, questSkill);
  WIRED(DeckSkillRow, questSupportSkill);
  WIRED(DeckSkillRow, gvgSkill);
  WIRED(DeckSkillRow, gvgSupportSkill);
  WIRED(DeckSkillRow, limitBreakSkill);
  WIRED(DeckSkillRow, limitBreakArt);
};

// The skills of the card that comes into a slot, and behind a switch those of the one that leaves it.
class DeckCardSkillDetailParts : public Component {
 public:
  void SetSkillDetailView(const Ptr<CardModel>& baseCardModel, const CardModel& newCardModel);
  void SetDeckCardSkillDetailChangeButtonView(bool isChangeButton);
  void OnSetSkillDetailView(bool isAfter);

  bool isDisplayingNewCardModel = true;
  Callback<bool> onSideChosen;

 protected:
  void OnCreate() override;

 private:
  WIRED(TwoWayTabs, deckCardSkillDetailChangeButtonParts);
  WIRED(DeckCardSkillSections, before);
  WIRED(DeckCardSkillSections, after);
};

}  // namespace Varek::View::Deck
