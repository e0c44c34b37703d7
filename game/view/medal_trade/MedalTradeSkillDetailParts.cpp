/*
 * Fills the two halves of a card's detail: its name, cost and values at the highest level, and its
 * skill rows. Each Show looks at the card type, switches the parts for that type on or off and
 * writes the texts. What is neither weapon nor protector is treated as an art. Weapons and arts
 * share the quest and GvG rows, so a change of type needs both a new layout and new texts.
 */
#include "game/view/medal_trade/MedalTradeSkillDetailParts.h"

#include "game/model/card/CardModel.h"

namespace Varek::View::MedalTrade {

using Card::ShowPart;

void MedalTradeStatusView::Show(const CardModel& card) {
  // A weapon gives true and true, a protector false and false, an art true and false, the same
  // pairs as in the three public setters.
  SetLayout(card.CardType() != CardType::Protector, card.CardType() == CardType::Weapon);
  SetMedalTradeStatusView(card);
}

void MedalTradeStatusView::SetLayout(bool hasAttacks, bool hasCost) {
  statusValue->ShowAttacks(hasAttacks);
  ShowPart(costValue, hasCost);
}

void MedalTradeStatusView::SetMedalTradeStatusView(const CardModel& card) {
  // Cost and attacks are written even when the layout hides them, so this method need not look at
  // the type.
  costValue->SetUI(card.DeckCost());
  cardName->SetCardNameValueView(card.Name());
  levelValue->SetLevelValueView(card.MaxLevel(), false);
  statusValue->SetStatusValueView(card.MaxAttack(), card.MaxDefence(), card.MaxMagicAttack(), card.MaxMagicDefence(),
                                  false, false);
}

void MedalTradeSkillDetailParts::SetLayout(const Layout& layout) {
  ShowPart(questSkillParts, layout.skills);
  ShowPart(questSupportSkillParts, layout.questSupport);
  // A line goes with the row below it: the first with the GvG skill, the second with its support
  // skill, the third with the limit break skill. So no line is left over at the end.
  ShowPart(punctuationLine001, layout.skills);
  ShowPart(gvgSkillParts, layout.skills);
  ShowPart(punctuationLine002, layout.gvgSupport);
  ShowPart(gvgSupportSkillParts, layout.gvgSupport);
  ShowPart(punctuationLine003, layout.limitBreak);
  ShowPart(limitBreakSkillParts, layout.limitBreak);
}

void MedalTradeSkillDetailParts::SetWeponSkillDetailView(bool hasSupportSkill, bool hasLimitBreakSkill) {
  SetLayout({.skills = true, .gvgSupport = hasSupportSkill, .limitBreak = hasLimitBreakSkill});
}
void MedalTradeSkillDetailParts::SetProtecterSkillDetailView() { SetLayout({.questSupport = true}); }
void MedalTradeSkillDetailParts::SetArtSkillDetailView() { SetLayout({.skills = true}); }

void MedalTradeSkillDetailParts::SetLimitBreakSkillDetailView(const Skill& skill) {
  // The row is optional, so a popup without it drops the text.
  if (limitBreakSkillParts) limitBreakSkillParts->SetWithoutLevels(skill);
}

void MedalTradeSkillDetailParts::Show(const CardModel& card) {
  if (card.CardType() == CardType::Weapon) return ShowWeapon(card);
  if (card.CardType() != CardType::Protector) return ShowArt(card);
  SetProtecterSkillDetailView();
  SetQuestSupportSkillDetailView({.name = card.ProtectorSkillName(), .detail = card.ProtectorSkillDescription()});
}

void MedalTradeSkillDetailParts::ShowWeapon(const CardModel& card) {
  SetQuestSkillDetailView({.name = card.QuestSkillName(),
                           .detail = card.QuestSkillDescription(),
                           .sp = card.QuestSkillSp(),
                           .attackRange = card.QuestSkillTypeLabel()});
  SetGvgSkillDetailView({.name = card.FrontSkillName(),
                         .detail = card.FrontSkillDescription(),
                         .sp = card.FrontSkillSp(),
                         .attackRange = card.FrontSkillTypeLabel()});
  // An empty auto skill name means that there is no support skill. Rows of skills the card lacks
  // are hidden but not cleared, so they may still hold the text of an earlier card.
  const bool hasSupportSkill = !card.AutoSkillName().empty(), hasLimitBreakSkill = card.HasLimitBreakSkill();
  SetWeponSkillDetailView(hasSupportSkill, hasLimitBreakSkill);
  if (hasSupportSkill)
    SetGvgSupportSkillDetailView({.name = card.AutoSkillName(), .detail = card.AutoSkillDescription()});
  if (hasLimitBreakSkill)
    SetLimitBreakSkillDetailView({.name = card.LimitBreakSkillName(), .detail = card.LimitBreakSkillDescription()});
}

void MedalTradeSkillDetailParts::ShowArt(const CardModel& card) {
  SetArtSkillDetailView();
  // Arts go through SetArt, as they bring a lead time and a duration where a weapon brings an
  // attack range.
  SetArtQuestSkillDetailView({.name = card.QuestArtName(),
                              .detail = card.QuestArtDescription(),
                              .sp = card.QuestArtSp(),
                              .leadTime = card.QuestArtLeadTime(),
                              .duration = card.QuestArtDuration()});
  SetArtGvgSkillDetailView({.name = card.GvGArtName(),
                            .detail = card.GvGArtDescription(),
                            .sp = card.GvGArtSp(),
                            .leadTime = card.GvGArtLeadTime(),
                            .duration = card.GvGArtDuration()});
}

}  // namespace Varek::View::MedalTrade
