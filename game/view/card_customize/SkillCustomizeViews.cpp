/*
 * Runs the skill customize page and the view of a draw's result. Show puts the kept skills and
 * their price on the page and decides whether the execute button can be pressed.
 * OnSetCustomizeAnimation then plays the draw, in which only skills that aren't kept take part.
 * Afterwards the effect view compares the card's old skills with the new record and lists those
 * that differ.
 */
#include "game/view/card_customize/SkillCustomizeViews.h"

#include "engine/core/Log.h"
#include "game/config/ViewDefine.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/ValueText.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;
using Card::ValueText;

PREFAB("Prefab/Varek/Card/SkillCustomizeEffect", SkillCustomizeEffectView);

void KeepSkillSetListView::Show(const KeptSkills& keptSkills) {
  SetSkillKeeplistView(keptSkills);
  SetCrystalTicketCountView(keptSkills.AfterCrystalPrice(), keptSkills.AfterTicketPrice());
}

// Once red they stay so.
void KeepSkillSetListView::SetCrystalTicketCountView(int crystalCount, int ticketCount) {
  for (const auto& [text, count] :
       {std::pair{Ref<Text>(crystalCountValueText), crystalCount}, {Ref<Text>(ticketCountValueText), ticketCount}}) {
    if (count > 0) text->SetColor(ViewDefine::BaseRedColor);
    text->SetText(std::to_string(count));
  }
}

// Takes the kept skills by value because the coroutine goes on after its caller has returned; a
// reference could be dangling once the second is over. Kept skills get no trigger, so only those
// drawn anew move.
Routine KeepSkillSetListView::SetSkillAnimatorAnimation(KeptSkills keptSkills) {
  co_await Seconds(1);
  if (!keptSkills.Keeps(SkillCustomType::Quest)) questSkillSetView->animator->SetTrigger("Customize");
  if (!keptSkills.Keeps(SkillCustomType::Front)) gvgSkillSetView->animator->SetTrigger("Customize");
  if (!keptSkills.Keeps(SkillCustomType::Auto)) gvgSupportSkillSetView->animator->SetTrigger("Customize");
}

// A missing item or a need of 0 switches the whole view off, and the return keeps the null model
// from being used below.
void SkillCustomizeItemView::Initialize(const Ptr<ItemModel>& itemModel, int requireCount) {
  GetObject().SetActive(itemModel && requireCount != 0);
  if (!itemModel || requireCount == 0) return;
  // A count that Accepts turns down leaves the earlier text in place.
  if (ValueText::Accepts({itemModel->Count()})) itemCountValueText->SetText(ValueText::Grouped(itemModel->Count()));
  InitializeObjectView(itemModel->Master());
  materialCountValueText->SetText("×" + ValueText::Grouped(requireCount));
}

void SkillCustomizeMaterial::SetMaterialItemList(const CardModel& baseCardModel,
                                                 const CardModel::Items& itemModelList) {
  const auto needed = baseCardModel.GetSkillCustomizeItemModelList(itemModelList);
  // Bounded by the shorter of the two lists so that neither is read past its end: two needed items
  // and three views fill slots 0 and 1.
  for (size_t slot = 0; slot < std::min(needed.size(), skillCustomizeItemView.size()); slot++)
    skillCustomizeItemView[slot]->Initialize(needed[slot], needed[slot]->RequiredCount());
}

void SkillCustomizeMaterial::StartMaterialAnimation() {
  for (const auto& item : skillCustomizeItemView) item->animator->SetTrigger("Customize");
}

void SkillCustomizeView::Show(const KeptSkills& keptSkills) {
  keepSkillSetListView->Show(keptSkills);
  // The button works only while fewer skills are kept than keepSkillmaxNum; on reaching that
  // number it goes dead.
  executeButton->SetInteractable(std::ssize(keptSkills.keepSkillIdList) < CardCustomizeDefine::keepSkillmaxNum);
}

// The materials are triggered within this call, while the skills wait a second in their coroutine
// and so follow them.
void SkillCustomizeView::OnSetCustomizeAnimation(const KeptSkills& keptSkills) {
  Animation();
  StartTask(keepSkillSetListView->SetSkillAnimatorAnimation(keptSkills));
  material->StartMaterialAnimation();
}

// The card must still hold the skills from before the draw, as the comparison with the record is
// what finds the changes. The rows and ids are listed in the order quest, front, auto, which has
// to match that of CustomSkillsOf, because one index serves both.
void SkillCustomizeEffectView::InitializeSkillCustomize(const CardModel& baseCardModel,
                                                        const Data::Card::CardDataRecord& record) {
  const auto before = CustomSkillsOf(baseCardModel);
  const std::pair<Ref<SkillResultRows::Row>, int> skills[] = {{rows->questSkillStatus, record.questSkillMstId},
                                                              {rows->gvgSkilStatus, record.frontSkillMstId},
                                                              {rows->gvgSupportSkillStatus, record.autoSkillMstId}};
  bool hasChanged[3]{};
  for (size_t i = 0; const auto& [row, skillMstId] : skills) {
    const auto& skill = before[i].skill;
    hasChanged[i] = skill.mstId != skillMstId;
    ShowPart(row, hasChanged[i]);
    if (hasChanged[i]) {
      row->beforeNameText->SetText(skill.name);
      row->afterNameText->SetText(Model::Skill::SkillMstModelRepository::GetBySkillId(skillMstId)->name);
    }
    i++;
  }
  const auto [isQuest, isFront, isAuto] = hasChanged;
  // A line is shown only between two visible rows. If quest and auto changed but front didn't, the
  // first line parts them and the second stays hidden. If nothing changed, the text that says so
  // is all that is left.
  ShowPart(rows->punctuationLine1, isQuest && (isFront || isAuto));
  ShowPart(rows->punctuationLine2, isFront && isAuto);
  ShowPart(rows->nothingText, !isQuest && !isFront && !isAuto);
}

}  // namespace Varek::View::CardCustomize
