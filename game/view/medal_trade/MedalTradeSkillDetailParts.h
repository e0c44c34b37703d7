#pragma once
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/skill/SkillRow.h"
#include "game/view/card_detail/CardDetailCostView.h"

// A card at its highest level, as a detail popup shows it to those who may get one: its numbers, then its skills.
//
//   status->Show(*card);
//   skills->Show(*card);
namespace Varek::View::MedalTrade {

class MedalTradeStatusView : public Component {
 public:
  void Show(const Model::Card::CardModel& card);  // in the layout of its kind

  void SetWeaponStatusView() { SetLayout(true, true); }
  void SetProtectorStatusView() { SetLayout(false, false); }
  void SetArtStatusView() { SetLayout(true, false); }
  void SetMedalTradeStatusView(const Model::Card::CardModel& card);

 private:
  void SetLayout(bool hasAttacks, bool hasCost);

  WIRED(CardName, cardName);
  WIRED(Card::LevelValue, levelValue);
  WIRED(CardDetail::CardDetailCostView, costValue);
  WIRED(Card::StatusValue, statusValue);
};

// A layout shows the rows of one kind of card, with the lines between them. A popup may leave the last row out.
class MedalTradeSkillDetailParts : public Component {
 public:
  using Skill = Card::SkillRowValues;

  void Show(const Model::Card::CardModel& card);  // in the layout of its kind, with all skills that it has

  void SetWeponSkillDetailView(bool hasSupportSkill, bool hasLimitBreakSkill);
  void SetProtecterSkillDetailView();
  void SetArtSkillDetailView();

  void SetQuestSkillDetailView(const Skill& skill) { questSkillParts->SetWithoutLevels(skill); }
  void SetArtQuestSkillDetailView(const Skill& art) { questSkillParts->SetArt(art); }
  void SetQuestSupportSkillDetailView(const Skill& skill) { questSupportSkillParts->SetWithoutLevels(skill); }
  void SetGvgSkillDetailView(const Skill& skill) { gvgSkillParts->SetWithoutLevels(skill); }
  void SetArtGvgSkillDetailView(const Skill& art) { gvgSkillParts->SetArt(art); }
  void SetGvgSupportSkillDetailView(const Skill& skill) { gvgSupportSkillParts->SetWithoutLevels(skill); }
  void SetLimitBreakSkillDetailView(const Skill& skill);

 private:
  struct Layout {
    bool skills{}, questSupport{}, gvgSupport{}, limitBreak{};
  };
  void SetLayout(const Layout& layout);
  void ShowWeapon(const Model::Card::CardModel& card);
  void ShowArt(const Model::Card::CardModel& card);

  WIRED(Card::SkillRow, questSkillParts);
  WIRED(Card::SkillRow, questSupportSkillParts);
  WIRED(Image, punctuationLine001);
  WIRED(Card::SkillRow, gvgSkillParts);
  WIRED(Image, punctuationLine002);
  WIRED(Card::SkillRow, gvgSupportSkillParts);
  WIRED_OPTIONAL(Image, punctuationLine003);
  WIRED_OPTIONAL(Card::SkillRow, limitBreakSkillParts);
};

}  // namespace Varek::View::MedalTrade

namespace Varek {
using View::MedalTrade::MedalTradeSkillDetailParts;
using View::MedalTrade::MedalTradeStatusView;
}  // namespace Varek
