/*
 * Fills a weapon's status panel and the rows that compare its stats before and after a change.
 * Initialize shows the card as it is, while PreMerge puts the forecast stats beside the present
 * ones. The effect view takes the old stats from the model and the new ones from the record.
 */
#include "game/view/card_customize/CardCustomizePanels.h"

#include "game/config/card_customize/CardCustomizeDefine.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;
using Card::ValueText;

void CardStatus::Initialize(const CardModel& cardModel) {
  using enum CardModel::SkillSlot;
  ShowCard(cardModel);
  levelValue->SetLevelValueView(cardModel.Level(), false);
  ShowStats(StatsOf(cardModel));
  ShowPart(statusValue, hasStats);
  for (const auto& [row, slot] : {std::pair{Ref<CardMerge::SkillLevelRow>(questSkillParts), Quest},
                                  {Ref<CardMerge::SkillLevelRow>(gvgSkillParts), Front},
                                  {Ref<CardMerge::SkillLevelRow>(gvgSupportSkillParts), Auto}})
    if (row) row->ShowLimitBreak(cardModel.ProgressOf(slot), {});
}

void CardStatus::PreMerge(const CardPreMergeDataModel& preMergeDataModel, const CardModel& cardModel) {
  const auto& after = preMergeDataModel;
  ShowCard(cardModel);
  // A layout without stats still gets the card above; just the forecast is skipped.
  if (!hasStats) return;
  ShowAfterStats({after.afterAttack, after.afterDefence, after.afterMagicAttack, after.afterMagicDefence},
                 StatsOf(cardModel));
}

void CardCustomizeEffectView::InitializeParameterCustomize(const CardModel& model,
                                                           const Data::Card::CardDataRecord& record) {
  // The index in this array is also the value cast to ParameterCategory and the place in statRows,
  // so all three must keep the same order.
  const std::pair<int, int> stats[] = {{model.Attack(), record.attack},
                                       {model.Defence(), record.defence},
                                       {model.MagicAttack(), record.magicAttack},
                                       {model.MagicDefence(), record.magicDefence}};
  for (int i = 0; const auto& row : rows->statRows) {
    const auto [before, after] = stats[i];
    // A stat that goes from 1200 to 1250 counts as risen; one that stays at 1200 doesn't, and its
    // upImage is hidden.
    row->Show(CardCustomizeDefine::WeaponParameterCategory(static_cast<ParameterCategory>(i))(),
              ValueText::Grouped(before), ValueText::Grouped(after), before < after);
    ShowPart(row->upImage, before < after);
    i++;
  }
}

}  // namespace Varek::View::CardCustomize
