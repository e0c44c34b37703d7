#pragma once
#include "game/model/skill/SkillMstModel.h"
#include "game/view/deck/DeckLabels.h"
#include "game/view/deck/detail/DeckDetailButtons.h"
#include "game/view/deck/detail/DeckSetCardParts.h"

namespace Varek::View::Deck {

enum class DeckCardType { Weapon, Protector, Art, Support };

// A kind of slots, with how many of them are filled.
class DeckCardTab : public Component {
 public:
  WIRED(DeckDetailChangeTypeTab, offButton);
  WIRED(Image, onImage);
  WIRED(Image, kindImage);
  WIRED(Text, nameText);
  WIRED(DeckCardCountParts, countParts);
};

// The tabs of one side of a deck.
class DeckCardTabMenuParts : public Component {
 public:
  DeckCardType Chosen() const { return chosen; }
  void OnSetDeckCardTabButton(DeckCardType tab);  // a value that is no tab means the first
  void SetSupportJobReleased(bool isSupportJobReleased);

  WIRED_LIST(DeckCardTab, tabs, 3);

 private:
  DeckCardType chosen{};
};

class DeckSetEffectParts : public Component {
 public:
  WIRED(Text, setEffectSeriesTitleText);
  WIRED(Text, setEffectSeriesDetaiText);
};

// What stands around the slots of a deck under edit: tabs, cost, set effect, and the buttons of its two sides.
class DeckDetailParts : public Component {
 public:
  void Initialize(const DeckEquipment& deck, const Model::Skill::SkillMstModel& setEffectSkill,
                  const Model::User::UserModel& user);
  void ResetSetEffectSkill();
  // Shows the side and the tab of these slots.
  void ShowTab(DeckSlotType editType);
  void ChangeTabMainToSub();
  void ChangeTabSubToMain();
  void SetMainRecommendButtonAnimation(bool isActive) { Card::ShowPart(mainRecommendAnimator, isActive); }

  WIRED(DeckCardTabMenuParts, mainDeckCardTabMenuParts);
  WIRED(DeckRecommendButton, mainRecommendButton);

 protected:
  void OnCreate() override;

 private:
  void OnSetDeckChangeButton(bool isMainDeckChange);
  DeckCardTab& TabOf(DeckSlotType type) const;

  WIRED(DeckCardTabMenuParts, subDeckCardTabMenuParts);
  WIRED(DeckCostParts, mainWeaponCostParts);
  WIRED(Text, subDeckNoteText);
  WIRED(DeckSetEffectParts, setEffectParts);
  WIRED(DeckCardResetButton, resetButton);
  WIRED(SubDeckCardRecommendButton, subRecommendButton);
  WIRED(Image, mainRecommendAnimator);
  WIRED(Button, mainDeckChangeButton);
  WIRED(Button, subDeckChangeButton);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckDetailParts;
}
