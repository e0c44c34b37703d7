/*
 * Fills the popup with the highest level, stats and skill levels that a card can reach. SetData
 * checks its input and takes one of two paths: without a preview the present values stand alone,
 * with one they stand beside those after the limit break. Both paths show the card, then the
 * status parts, then the skill rows that suit the card's type.
 */
#include "game/view/limit_break/LimitBreakPopupView.h"

#include "engine/core/Log.h"
#include "game/view/card/skill/SkillsOfCard.h"

namespace Varek::View::LimitBreak {

using namespace Card;

PREFAB("Popup/LimitBreak/LimitBreakPopup", LimitBreakPopupView);

void LimitBreakStatusParts::SetLimitBreakStatusView(const Values& now) {
  levelMaxValue->SetLevelMaxValueView(now.maxLevel);
  maxStatusValue->SetMaxStatusValueView(now.attack, now.defence, now.magicAttack, now.magicDefence);
  // Hides what an earlier call with a preview may have left visible.
  ShowPart(afterLevelMaxValue, false);
  ShowPart(afterMaxStatusValue, false);
}

void LimitBreakStatusParts::SetAfterLimitBreakStatusView(const Values& now, const Values& after) {
  // Has to come first, since it hides the two parts that are shown again below.
  SetLimitBreakStatusView(now);
  afterLevelMaxValue->SetLimitBreakAfterLevelMaxValueView(after.maxLevel);
  afterMaxStatusValue->SetAfterMaxStatusValueView(after.attack, after.defence, after.magicAttack, after.magicDefence);
  ShowPart(afterLevelMaxValue, true);
  ShowPart(afterMaxStatusValue, true);
}

// Covers the present and the later stats alike, so both paths can call it, whether or not the
// later ones are visible.
void LimitBreakStatusParts::SetLimitBreakStatusProtecterView() {
  maxStatusValue->ShowAttacks(false);
  afterMaxStatusValue->ShowAttacks(false);
}

static LimitBreakStatusParts::Values ValuesOf(const CardModel& card) {
  return {card.MaxLevel(), card.MaxAttack(), card.MaxDefence(), card.MaxMagicAttack(), card.MaxMagicDefence()};
}

static SkillRowValues After(SkillRowValues skill, int maxLevel) {
  // The row came by value, so only this copy changes and the present row can still be shown beside
  // it.
  skill.maxLevel = maxLevel;
  return skill;
}

bool LimitBreakPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Both paths dereference the card, so data of another type or without a card is turned down
  // before anything is shown.
  if (!given || !given->baseCardModel) return false;
  if (given->cardPreLimitBreakLogDataModel)
    InitializeAfter(given->baseCardModel, *given->cardPreLimitBreakLogDataModel);
  else
    InitializeBefore(given->baseCardModel);
  return true;
}

void LimitBreakPopupView::InitializeBefore(const Ptr<CardModel>& baseCardModel) {
  const CardModel& card = *baseCardModel;
  ShowCard(baseCardModel, false);
  limitBreakStatusParts->SetLimitBreakStatusView(ValuesOf(card));
  switch (card.CardType()) {
    case CardType::Weapon: Log::Debug("武器"); return scrollRect->rows->SetWeaponSkillDetailView(WeaponSkillsOf(card));
    case CardType::Protector:
      Log::Debug("防具");
      limitBreakStatusParts->SetLimitBreakStatusProtecterView();
      return scrollRect->rows->SetProtectorSkillDetailView(ProtectorSkillOf(card));
    case CardType::Art:
      Log::Debug("ナイトメア");
      scrollRect->rows->SetArtSkillDetailView();
      break;
    // The card and its stats are already on show by now; just the skill rows are left as they
    // were.
    default: Log::Warning("不明のCardType : {}", NameOf(card.CardType()));
  }
}

void LimitBreakPopupView::InitializeAfter(const Ptr<CardModel>& baseCardModel,
                                          const CardPreLimitBreakLogDataModel& cardPreLimitBreakLogDataModel) {
  const CardModel& card = *baseCardModel;
  const auto& after = cardPreLimitBreakLogDataModel;
  ShowCard(baseCardModel, true);
  limitBreakStatusParts->SetAfterLimitBreakStatusView(
      ValuesOf(card), {after.afterMaxLevel, after.afterMaxAttack, after.afterMaxDefence, after.afterMaxMagicAttack,
                       after.afterMaxMagicDefence});
  if (card.CardType() == CardType::Protector) {
    const auto skill = ProtectorSkillOf(card);
    limitBreakStatusParts->SetLimitBreakStatusProtecterView();
    scrollRect->rows->SetAfterProtectorSkillDetailView(skill, After(skill, after.afterBackSkillMaxLevel));
  } else if (card.CardType() == CardType::Weapon) {
    const auto now = WeaponSkillsOf(card);
    auto limitBreak = now.limitBreak;
    // This skill grows by its level, which is the number of limit breaks, whereas the other three
    // get a new maximum.
    limitBreak.level = after.afterLimitBreakCount;
    // The order is quest, gvg, gvgSupport, limit break. The front skill's new maximum belongs to
    // gvg and the auto skill's to gvgSupport.
    scrollRect->rows->SetAfterWeaponSkillDetailView(
        now, {After(now.quest, after.afterQuestSkillMaxLevel), After(now.gvg, after.afterFrontSkillMaxLevel),
              After(now.gvgSupport, after.afterAutoSkillMaxLevel), limitBreak});
  } else {
    // Takes art cards and any other type that is neither protector nor weapon.
    scrollRect->rows->SetAfterArtSkillDetailView();
  }
}

}  // namespace Varek::View::LimitBreak
