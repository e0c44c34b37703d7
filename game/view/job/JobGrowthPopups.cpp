/*
 * Fills the popups that ask before a limit break or an awakening, and those that explain why the
 * step can't be taken. Each SetData casts the untyped data to its own struct and returns false on
 * a mismatch, before it changes anything. The confirm popups hand job, item and abilities to the
 * detail views through Fill, and keep what the OK button later sends to the current screen. The
 * error popups show the job and the needed item first and then choose the message.
 */
#include "game/view/job/JobGrowthPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/job/JobEvents.h"
#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/job/JobMergeEffectView.h"

namespace Varek::View::Job {

using Card::ShowPart;

PREFAB("Popup/JobLimitBreakSelection/JobLimitBreakConfirmPopup", JobLimitBreakConfirmPopup);
PREFAB("Popup/JobLimitBreakSelection/JobLimitBreakErrorPopup", JobLimitBreakErrorPopup);
PREFAB("Popup/JobAwakenedSelection/JobAwakenedConfirmPopup", JobAwakenedConfirmPopup);
PREFAB("Popup/JobAwakenedSelection/JobAwakenedErrorPopup", JobAwakenedErrorPopup);

// These are keys and not texts: calling one yields its text, so the lookup happens when a popup is
// filled.
static constexpr TextKey levelNow{20854}, lacksLimitBreakItem{20855}, belowMaxLevel{20856}, lacksAwakeningItem{52881};

// --- The job and the item

void JobItemDetailView::Init(const ItemModel& item, const ItemMstModel& master) {
  SetJobItemDetailView(item.Name(), item.Description(), item.Count());
  icon.Start(this, ItemAssetLoader::LoadItemSprite(master), ItemImage);
}

void JobItemDetailView::SetJobItemDetailView(const std::string& name, const std::string& detail, int count) {
  // All three values are checked before the first one is set, so a refused value leaves the old
  // texts together instead of mixing them with new ones.
  if (!ValueText::Accepts(name) || !ValueText::Accepts(detail) || !ValueText::Accepts({count})) return;
  itemNameValueText->SetText(name);
  itemDetailValueText->SetText(detail);
  itemCountValueText->SetText(ValueText::Grouped(count));
}

void JobDetailView::ShowJob(const Ptr<CharacterModel>& job, int afterMaxLevel) {
  ShowFace(*jobCard->jobParts, job);
  jobCard->jobNameValue->SetJobNameValueView(job->Name());
  jobCard->jobLevelValue->SetLevelValueView(job->Level());
  jobCard->jobLevelMaxValue->SetLevelMaxValueView(job->MaxLevel());
  jobCard->afterJobLevelMaxValue->SetAfterLevelMaxValueView(afterMaxLevel);
  // The icon gets the count now and the count after the step, so a job with 2 limit breaks passes
  // 2 and 3. This part and the two below are optional and are skipped where the prefab has none.
  if (const auto& icon = jobCard->limitBreakIcon)
    icon->SetLimitBreakIconTypeView(job->LimitBreakCount(), job->LimitBreakCount() + 1);
  if (const auto& icon = jobCard->favoriteWeaponIcon) icon->SetWeaponCardDetailIconView(job->FavoriteWeapon());
  if (const auto& icons = jobCard->authorizeWeaponIcons) icons->SetAuthorizeWeaponIcon(job->IsFrontRole());
}

void JobDetailView::Init(const Ptr<CharacterModel>& job, const ItemModel& item,
                         const std::vector<CharacterAbilityMstModel>& abilities) {
  // The item's effect value is the number of levels it adds to the cap: a cap of 50 and an effect
  // of 10 give 60.
  const int afterMaxLevel = job->MaxLevel() + item.EffectValue();
  ShowJob(job, afterMaxLevel);
  // The range runs from the old cap to the new one, not from the job's present level. The result
  // decides whether the heading is shown, so it doesn't stand above an empty list.
  const int count =
      characterSkillListView->InitRangeAcquired(abilities, job, job->MaxLevel(), afterMaxLevel, false, false);
  ShowPart(jobSkillHeadingText, count > 0);
}

void JobDetailView::Init(const Ptr<CharacterModel>& job, const ItemModel& item,
                         const std::vector<JobAwakeningAbilityMstModel>& abilities) {
  const int afterMaxLevel = job->MaxLevel() + item.EffectValue();
  ShowJob(job, afterMaxLevel);
  // Awakening abilities are chosen by the new cap alone, so this overload passes neither the job
  // nor the old cap.
  ShowPart(jobSkillHeadingText, characterSkillListView->InitRangeAcquired(abilities, afterMaxLevel, false, false) > 0);
}

// --- The question

void JobGrowthConfirmPopup::OnCreate() { okButton->onClick.Add({this, &JobGrowthConfirmPopup::LimitBreak}); }

bool JobLimitBreakConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<JobLimitBreakConfirmPopupData>();
  if (!given) return false;
  // Kept because LimitBreak sends it when OK is clicked, long after the given data was read. It
  // must not be null, as the next line dereferences it.
  itemModelLimitBreak = given->itemModelLimitBreak;
  Fill(given->characterModel, *itemModelLimitBreak, given->itemMstModel, given->abilityMstLimitBreakItr);
  return true;
}

void JobLimitBreakConfirmPopup::LimitBreak() {
  // The popup neither spends the item nor hides itself here. It hands itself and its animator to
  // the handler along with the job and the item.
  CurrentScreen::Send<IJobLimitBreakSelectionEventHandler>([this](auto& screen) {
    screen.OnLimitBreak(Ref<PopupView>(this), animator, characterModel, itemModelLimitBreak);
  });
}

bool JobAwakenedConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<JobAwakenedConfirmPopupData>();
  if (given)
    Fill(given->characterModel, *given->itemModelJobAwakened, given->itemMstModel, given->jobAwakeningAbilityMstItr);
  return given;
}

void JobAwakenedConfirmPopup::LimitBreak() {
  // The awakening handler takes no item, which is why SetData doesn't keep one.
  CurrentScreen::Send<IJobAwakeningSelectionEventHandler>(
      [this](auto& screen) { screen.OnAwakening(Ref<PopupView>(this), animator, characterModel); });
}

// --- The explanation

void JobGrowthErrorPopup::ShowJob(const Ptr<CharacterModel>& job) {
  ShowFace(*jobParts, job);
  jobNameValue->SetJobNameValueView(job->Name());
  jobLevelValue->SetLevelValueView(job->Level());
  jobLevelMaxValue->SetLevelMaxValueView(job->MaxLevel());
  favoriteWeaponIcon->SetWeaponCardDetailIconView(job->FavoriteWeapon());
  SetAuthorizeWeaponIcon(job->IsFrontRole());
}

void JobGrowthErrorPopup::ShowMaterial(const ItemMstModel& item, int count) {
  // One piece is enough for the step. With a count of 0 the mask and itemLeftValueText appear at
  // full alpha; with 3 the mask goes, itemNoLeftValueText takes the other text's place and the
  // group fades to half.
  const bool isMissing = count < 1;
  icon.Start(this, ItemAssetLoader::LoadItemSprite(item), materialItemImage);
  itemNameValueText->SetText(item->name);
  itemCountValueText->SetText(ValueText::Grouped(count));
  ShowPart(materialItemMaskImage, isMissing);
  ShowPart(itemNoLeftValueText, !isMissing);
  ShowPart(itemLeftValueText, isMissing);
  itemLeftValueText->SetText(ViewDefine::ColorText("1", ViewDefine::BaseRedColor));
  itemLeftValueCanvasGroup->SetAlpha(isMissing ? 1 : 0.5f);
}

bool JobLimitBreakErrorPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<JobLimitBreakErrorPopupData>();
  if (!given) return false;
  const CharacterModel& job = *given->characterModel;
  ShowJob(given->characterModel);
  ShowMaterial(given->itemMstModel, given->itemCount);
  jobLimitBreakLevelValue->SetLevelValueView(job.MaxLevel());
  // The colour depends on the fixed minimum and not on the cap: level 9 gets the first colour,
  // level 10 the second.
  jobLevelValueText->SetText(
      levelNow() +
      ViewDefine::ColorText(std::to_string(job.Level()), job.Level() < mergeMinimunLevel ? "B42F00FF" : "382F28FF") +
      ")");
  const bool isBelowMaxLevel = job.Level() < job.MaxLevel();
  // The level is judged before the item. A job at 30 of 50 is told about its level even if the
  // item is lacking too; at 50 of 50 a count of 0 gives the item message, and a count of 1 leaves
  // the text empty.
  errorMessage->SetText(isBelowMaxLevel ? belowMaxLevel() : given->itemCount < 1 ? lacksLimitBreakItem() : "");
  // The required level turns brown only once the job has reached it; otherwise this call leaves
  // its colour alone.
  if (!isBelowMaxLevel) jobLimitBreakLevelValue->SetTextColor();
  return true;
}

bool JobAwakenedErrorPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<JobAwakenedErrorPopupData>();
  if (!given) return false;
  ShowJob(given->characterModel);
  ShowMaterial(given->itemMstModel, given->itemCount);
  errorMessage->SetText(given->itemCount < 1 ? lacksAwakeningItem() : "");
  return true;
}

}  // namespace Varek::View::Job
