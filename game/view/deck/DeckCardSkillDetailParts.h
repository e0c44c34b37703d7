#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/PopupView.h"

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

// All about one skill or art of a card.
class DeckCardSkillSection : public Component {
 public:
  struct Skill {
    std::string name, description;
    int level{}, maxLevel{};
  };

  void ShowSkill(const Skill& skill);
  void ShowWeaponSkill(const Skill& skill, int sp, const std::string& attackRange);
  void ShowArt(const std::string& name, int sp, int leadTime, int duration, const std::string& description);
  // Both are locked until the first limit break.
  void ShowLimitBreakSkill(const Skill& skill);
  void ShowLimitBreakArt(const std::string& effect, int limitBreakCount);

 private:
  void Show(const std::string& name, const std::string& level, const std::string& terms,
            const std::string& description);

  WIRED(Text, nameText);
  WIRED(Text, levelText);
  WIRED(Text, termsText);
  WIRED(Text, descriptionText);
};

// The sections that one card has.
class DeckCardSkillSections : public Component {
 public:
  void Show(const CardModel& card);
  void HideGvgSupportSkill() { gvgSupportSkill->GetObject().SetActive(false); }

 private:
  void ShowWeapon(const CardModel& card);
  void ShowArt(const CardModel& card);

  WIRED(DeckCardSkillSection, questSkill);
  WIRED(DeckCardSkillSection, questSupportSkill);
  WIRED(DeckCardSkillSection, gvgSkill);
  WIRED(DeckCardSkillSection, gvgSupportSkill);
  WIRED(DeckCardSkillSection, limitBreakSkill);
  WIRED(DeckCardSkillSection, limitBreakArt);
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

}  // namespace Varek::View::Deck
