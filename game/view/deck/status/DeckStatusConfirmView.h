#pragma once
#include "game/model/card/CardModel.h"
#include "game/view/deck/DeckLabels.h"
#include "game/view/deck/status/DeckStatus.h"

namespace Varek::View::Deck {

class SkillSummaryRow : public Component {
 public:
  // An empty name or a level below the lowest is refused.
  void Show(const std::string& name, int level, int lowestLevel = 0);

  WIRED(Text, nameText);
  WIRED(Text, levelText);
};

// The names and levels of one card's skills.
class SkillSummary : public Component {
 public:
  void Show(const CardModel& card, CardType cardType);

  WIRED(SkillSummaryRow, questSkill);
  WIRED(SkillSummaryRow, questSupportSkill);
  WIRED(SkillSummaryRow, gvgSkill);
  WIRED(SkillSummaryRow, gvgSupportSkill);
  WIRED(SkillSummaryRow, limitBreakSkill);
  WIRED(SkillSummaryRow, limitBreakArt);

 private:
  void ShowWeapon(const CardModel& card);
  void ShowArt(const CardModel& card);
};

class DeckStatusSkillParts : public Component {
 public:
  void SetDeckStatusConfirmViewType(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel);

  WIRED(SkillSummary, before);
  WIRED(Image, arrow);
  WIRED(SkillSummary, after);
};

// The page of numbers in the popup that confirms a change of cards.
class DeckStatusConfirmView : public Component {
 public:
  // Which rows there are: for one card, which may take the place of another, or for several.
  void SetSingleCardView(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel);
  void SetDeckStatusConfirmView(DeckSlotType editType);

  WIRED(Text, deckCardStatusParts);
  WIRED(DeckStatus, deckStatus);
  WIRED(Image, punctuationLine);
  WIRED(DeckCostParts, cardCost);
  WIRED(DeckStatusSkillParts, cardSkillStatus);

 private:
  enum class Layout {
    WeaponSwap,
    WeaponNew,
    ProtectorSwap,
    ProtectorNew,
    ArtSwap,
    ArtNew,
    MultiWeapon,
    MultiProtector,
    MultiArt,
    Nothing
  };

  void Apply(Layout layout, const Ptr<CardModel>& oldCard = {}, const Ptr<CardModel>& newCard = {});
};

}  // namespace Varek::View::Deck
