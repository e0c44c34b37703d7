/*
 * Builds a popup with a row for each bonus and keeps track of which row is chosen. SetData stores
 * its input, adds the rows, fits the height and chooses for the player if a single row can be
 * taken. A touch on a row comes back through its callback to Select, which sets the toggles and
 * then the OK button. The choice is kept nowhere but in those toggles, and SelectBonusMstModel
 * reads it from them. The OK button passes the whole popup to the controller.
 */
#include "game/view/gacha/step_up/GachaStepupLapBonusSelectPopup.h"

#include "game/asset_bundle/item/LoadRewardSpriteManager.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/common/ObjectModel.h"
#include "game/util/DebugDialog.h"
#include "game/view/common/Copies.h"
#include "game/view/gacha/result/GachaOneBookResultView.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaStepupLapBonusSelectPopup", GachaStepupLapBonusSelectPopup);

// The number of contents decides the look: one is shown as an object, several as a set with a
// common picture, and none leaves just the texts and a warning in the log.
void GachaStepupLapBonusParts::Initialize(const GachaMstContainer& masters, const GachaMstContainer::Jobs& jobs,
                                          const GachaSeriesModel& series, Model::Gacha::GachaBonus bonus,
                                          Callback<> selectCallback) {
  bonusMstModel = std::move(bonus);
  contents = series.GetGachaBonusDetailCommonMstModelList(bonusMstModel->BonusMstId(), masters);
  itemNameText->SetText(series.GetBonusName(bonusMstModel, masters));
  itemDescriptionText->SetText(bonusMstModel->Description());
  selectButton->onClick.Add(std::move(selectCallback));
  unselectableViewText->GetObject().SetActive(false);
  objectPartView->GetObject().SetActive(contents.size() == 1);
  // Stays hidden until ShowSet has a picture for it.
  multiBonusIconImage->GetObject().SetActive(false);
  SetToggle(false);
  if (contents.size() == 1) ShowOne(masters, jobs);
  if (contents.size() > 1) ShowSet();
  if (contents.empty())
    Log::Warning(GachaDefine::InvalidStepupGachaLapBonusNoStepBonusAvailableWarningText, bonusMstModel->BonusMstId());
}

void GachaStepupLapBonusParts::ShowOne(const GachaMstContainer& masters, const GachaMstContainer::Jobs& jobs) {
  // The type and id to show come from this check, while the amount is still that of the content
  // itself.
  const auto [type, id] = masters.CheckIfNoPossessionJobAttachedCard(jobs, *contents[0]);
  // The bonus's own description goes first; the object's fills in where that is empty.
  if (bonusMstModel->Description().empty()) itemDescriptionText->SetText(ObjectModel::GetObjectDescription(type, id));
  objectPartView->SetData(type, id, contents[0]->Num());
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
  // What isn't a card goes on as an empty model, and OrBlank lets its cardType be read without a
  // branch of its own.
  const auto card = ObjectModel::IsCardObject(type) ? masters.CardMstModelList().Find(id) : CardMstModel();
  const auto kind = static_cast<CardType>(card.OrBlank().cardType);
  objectPartView->SetInteractableView(kind == CardType::Weapon || kind == CardType::Protector || kind == CardType::Art);
}

void GachaStepupLapBonusParts::ShowSet() {
  if (bonusMstModel->Description().empty())
    itemDescriptionText->SetText(GachaItemResultView::TreasureBoxContents(contents));
  setLoad.Start(this, LoadRewardSpriteManager::GetSetBonusImage(), [this](const SpritePtr& picture) {
    // Without a picture the icon stays hidden, and the row still has its texts.
    if (!picture) return;
    multiBonusIconImage->SetSprite(picture);
    multiBonusIconImage->GetObject().SetActive(true);
  });
}

void GachaStepupLapBonusParts::SetToggle(bool isOn) {
  isToggleOn = isOn;
  selectFrameImage->GetObject().SetActive(isOn);
}

void GachaStepupLapBonusParts::SetUnselectableView() {
  // Nothing sets this back. The popup reads it to count the rows that can be chosen and to decide
  // about the OK button.
  selectable = false;
  selectButton->SetInteractable(false);
  SetToggle(false);
  itemDescriptionText->GetObject().SetActive(false);
  unselectableViewText->GetObject().SetActive(true);
  unselectableViewText->SetText(
      LocalizationManager::LocalizeScript(GachaDefine::InvalidStepupGachaLapBonusArcanaWarningText));
}

void GachaStepupLapBonusSelectionOkButton::Execute(IGachaEventHandler& controller) {
  // The popup is looked up among the button's parents, so the button has to stay somewhere below
  // it.
  controller.OnGachaStepupLapBonusSelectionOkButtonClick(GetComponentInParent<GachaStepupLapBonusSelectPopup>());
}

bool GachaStepupLapBonusSelectPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  // AddRow and the checks on the rows read initData, so it has to be filled before the first row
  // is made.
  initData = *initial;
  if (initData.cancelAct) cancelBtn->SetAction(initData.cancelAct);
  titleTextObject->SetText(GachaDefine::GachaBonusSelectionPopupTitleText());
  descriptionTextObject->SetText(GachaDefine::GachaBonusSelectionPopupDescriptionText());
  for (const auto& bonus : initData.bonusMstModelList) AddRow(bonus);
  FitRows();
  if (std::ranges::none_of(selectBonusPartsList, [this](const auto& row) { return IsCertainlySelectable(*row); }))
    Util::DebugDialog::Error(GachaDefine::InvalidStepupGachaLapBonusOnlyArcanaSelectableStepBonusWarningText);

  // Where there is no choice the player needn't make one.
  const auto canBeChosen = [](const auto& row) { return row->Selectable(); };
  // With no row to choose this is the end of the list, so it may be dereferenced only when count
  // is 1.
  const auto first = std::ranges::find_if(selectBonusPartsList, canBeChosen);
  const auto count = std::ranges::count_if(selectBonusPartsList, canBeChosen);
  descriptionTextObject->GetObject().SetActive(count > 0 && selectBonusPartsList.size() > 1);
  // With three bonuses of which two are of no use, count is 1 and the third is chosen at once.
  // Otherwise nullptr matches no row, and the call just brings the toggles and the OK button into
  // their first state.
  Select(count == 1 ? *first : nullptr);
  if (count == 0)
    Util::DebugDialog::Error(GachaDefine::InvalidStepupGachaLapBonusArcanaNoStepBonusAvailableWarningText);
  return true;
}

void GachaStepupLapBonusSelectPopup::AddRow(const Model::Gacha::GachaBonus& bonus) {
  const auto row = AddCopy(Ref<GachaStepupLapBonusParts>(rewardSelectPrefab), scrollView->Content().Get());
  row->Initialize(*initData.gachaMstContainer, initData.characterModelList, *initData.gachaSeriesModel, bonus,
                  [this, row] { Select(row); });
  // This needs the contents that Initialize has just looked up, so it can't come earlier.
  if (IsOfNoUse(*row)) row->SetUnselectableView();
  selectBonusPartsList.push_back(row);
}

// It is as high as its rows, until they have to scroll.
void GachaStepupLapBonusSelectPopup::FitRows() {
  constexpr float aroundThem = 290, gap = 12;
  const float rowHeight = rewardSelectPrefab->GetObject().GetTransform().Size().y + gap;
  Transform& popup = GetObject().GetTransform();
  // The height set beforehand is the upper limit. Rows of 138 with their gap take 150 each, so
  // three ask for 290 + 450 = 740; a popup of 900 shrinks to that, one of 600 stays.
  const float height = aroundThem + rowHeight * static_cast<float>(selectBonusPartsList.size());
  popup.SetSize({popup.Size().x, std::min(popup.Size().y, height)});
}

bool GachaStepupLapBonusSelectPopup::IsForOneJob(const IGachaBonusDetailCommonMstModel& content) const {
  if (!ObjectModel::IsItemObject(content.ObjectType())) return false;
  const auto item = initData.gachaMstContainer->ItemMstModelList().Find(content.ObjectId());
  // An item that isn't found counts as of use to everybody, so its row stays selectable.
  return item && (item.IsArcanaItem() || item.IsJobAwakenedItem());
}

// Whoever makes the bonuses hears of those that some players can't take: arcana are of use once.
bool GachaStepupLapBonusSelectPopup::IsCertainlySelectable(const GachaStepupLapBonusParts& row) const {
  const bool isCertain =
      std::ranges::any_of(row.Contents(), [this](const auto& content) { return !IsForOneJob(*content); });
  if (!isCertain && row.Contents().size() > 1)
    Util::DebugDialog::Error(GachaDefine::InvalidStepupGachaLapBonusOnlyArcanaSelectableItemsSetStepBonusWarningText);
  return isCertain;
}

// A set is of use as long as one thing in it is.
bool GachaStepupLapBonusSelectPopup::IsOfNoUse(const GachaStepupLapBonusParts& row) const {
  // all_of is true for an empty list, so without the first check a bonus with no contents would be
  // locked as useless.
  return !row.Contents().empty() && std::ranges::all_of(row.Contents(), [this](const auto& content) {
    return IsForOneJob(*content) &&
           ItemModel::IsNotValidArcanaItem(content->ObjectType(), content->ObjectId(),
                                           initData.gachaMstContainer->ItemMstModelList().All(),
                                           initData.itemDataModelList, initData.characterModelList);
  });
}

void GachaStepupLapBonusSelectPopup::Select(const Ref<GachaStepupLapBonusParts>& chosen) {
  // The touched row flips and the others go off, so at most one is on. Touching the chosen row
  // again leaves none.
  for (const auto& row : selectBonusPartsList) row->SetToggle(row == chosen && !row->IsToggleOn());
  // Who has them all draws without one.
  const bool canChoose = std::ranges::any_of(selectBonusPartsList, [](const auto& row) { return row->Selectable(); });
  // The toggles have to be set by now, as SelectBonusMstModel reads them. With rows to choose
  // from, the state is true only while one is on.
  okButtonView->SetState(SelectBonusMstModel() || !canChoose, false);
}

Model::Gacha::GachaBonus GachaStepupLapBonusSelectPopup::SelectBonusMstModel() const {
  for (const auto& row : selectBonusPartsList)
    if (row->IsToggleOn()) return row->GachaBonusMstModel();
  return nullptr;
}

void GachaStepupLapBonusSelectPopup::OnEnable() {
  // The exchange yields true once and clears the flag, so with an action set the first enabling is
  // passed over and later ones run it.
  if (!initData.resumeAnimatorAction || std::exchange(firstOnEnable, false)) return;
  initData.resumeAnimatorAction();
}

}  // namespace Varek::View::Gacha
