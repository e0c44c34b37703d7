/*
 * Fills one popup from six kinds of initial data. SetData clears the part type, lets Visit pick
 * the overload for the kind that came, and sets the frame last, because the skill lists change
 * addPartType on their way. Show does the shared work of icon, name and description; the gacha
 * bonus goes round it and loads a picture of its own.
 */
#include "game/view/common/object/CommonObjectDetailPopup.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/item/LoadRewardSpriteManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/gacha/result/GachaOneBookResultView.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/CommonObjectDetailPopup", CommonObjectDetailPopup);

namespace {

// Lets an overload leave out its work when the model is missing. The absence is logged, and the
// popup then gets the height without skills.
bool IsThere(const auto& model) {
  if (!model) Log::Error("値がありません");
  return static_cast<bool>(model);
}

}  // namespace

std::string CommonObjectDetailPopup::LIMIT_BREAK_TITLE() {
  return LocalizationManager::Localize(52856, "解放されるジョブスキル");
}
std::string CommonObjectDetailPopup::JOB_AWAKENING_TITLE() {
  return LocalizationManager::Localize(52857, "解放される覚醒スキル");
}

void CommonObjectDetailPopup::OnCreate() {
  // With the list inside the scroll view, SetAddPartTypeView needs to switch only the scroll view
  // to show or hide the skills.
  characterSkillListView->GetObject().SetParent(arcanaPartRootTransform->Content().Get(), false);
}

bool CommonObjectDetailPopup::SetData(const BaseInitialData& data) {
  if (!data) return false;
  // Only the two skill lists set this to Arcana, so without the reset a popup filled with an
  // arcana and then with a card would keep the tall frame.
  addPartType = AddPartType::None;
  data.Visit<InitData, InitRawData, InitItemData, InitGuildTitleMstData, InitUserTitleMstData,
             InitGachaBonusMultipleItemData>([this](const auto& kind) { SetCommonObjectDetailPopupView(kind); });
  SetAddPartTypeView(addPartType);
  return true;
}

void CommonObjectDetailPopup::Show(auto type, int id, int count, const std::string& name,
                                   const std::string& description) {
  // The order counts: Instantiate builds from the type, id and count stored by SetData, and
  // SetInteractableView acts on the view that Instantiate has made.
  objectPartView->SetData(static_cast<int>(type), id, count);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
  objectPartView->SetInteractableView(false);
  commonObjectNameValueText->SetText(name);
  commonObjectDetailValueText->SetText(description);
}

void CommonObjectDetailPopup::SetCommonObjectDetailPopupView(const InitData& data) {
  const auto& card = data.cardModel;
  // The 0 is the count. The label of the icon appears only from 2 up, so a card has no number.
  if (IsThere(card)) Show(ObjectType::Card, card->CardMstId(), 0, card->Name(), card->Description());
}

void CommonObjectDetailPopup::SetCommonObjectDetailPopupView(const InitRawData& data) {
  Show(data.type, data.id, 1, ObjectModel::GetObjectName(data.type, data.id),
       ObjectModel::GetObjectDescription(data.type, data.id));
}

void CommonObjectDetailPopup::SetCommonObjectDetailPopupView(const InitItemData& data) {
  if (!IsThere(data.itemModel)) return;
  const ItemModel& item = *data.itemModel;
  Show(ObjectType::Item, item.ItemMstId(), 0, item.Name(), item.Description());
  if (item.Master().IsArcanaItem()) ListLimitBreakSkills(item);
  if (item.Master().IsJobAwakenedItem()) ListAwakeningSkills(item);
}

void CommonObjectDetailPopup::SetCommonObjectDetailPopupView(const InitGuildTitleMstData& data) {
  const auto& title = data.guildTitleMstModel;
  if (IsThere(title)) Show(ObjectType::typeGuildTitle, title->guildTitleMstId, 0, title->name, title->detail);
}

void CommonObjectDetailPopup::SetCommonObjectDetailPopupView(const InitUserTitleMstData& data) {
  const auto& title = data.userTitleMstModel;
  if (IsThere(title)) Show(ObjectType::typeUserTitle, title->userTitleMstId, 0, title->name, title->detail);
}

void CommonObjectDetailPopup::SetCommonObjectDetailPopupView(const InitGachaBonusMultipleItemData& data) {
  if (!IsThere(data.gachaCountBonusMstModel)) return;
  const auto& [bonus, details] = data;
  commonObjectNameValueText->SetText(bonus->Name());
  commonObjectDetailValueText->SetText(bonus->Description().empty() ? GachaItemResultView::TreasureBoxContents(details)
                                                                    : bonus->Description());
  // The bonus has no object icon, so the part is hidden; a later Instantiate would switch it on
  // again.
  objectPartView->GetObject().SetActive(false);
  bonusLoad.Start(this, LoadRewardSpriteManager::GetSetBonusImage(), [this](const SpritePtr& sprite) {
    // Without a sprite the image keeps the one it had, and it is shown in either case.
    if (sprite) multipleBonusImage->SetSprite(sprite);
    multipleBonusImage->GetObject().SetActive(true);
  });
}

// The arcana of a job are used in their order, and each raises its highest level.
void CommonObjectDetailPopup::ListLimitBreakSkills(const ItemModel& arcana) {
  const int characterMstId = arcana.LimitBreakCharacterMstId();
  const auto fresh = CharacterModelRepository::MakeByCharacterMstId(characterMstId);
  // Adds up the level reached before this arcana. If a fresh job has 60 and the arcana with counts
  // 1, 2 and 3 add 10 each, the one with count 3 gives 60 + 10 + 10 = 80, and the skills listed
  // are those for 80 to 90. A job that can't be made starts from 0.
  int before = fresh ? fresh->MaxLevel() : 0;
  for (const ItemMstModel& other : ItemMstModelRepository::GetLimitBreakList(characterMstId))
    if (other->limitBreakCount < arcana.LimitBreakCount()) before += other->effectValue;
  txtJobSkillListHead->SetText(LIMIT_BREAK_TITLE());
  characterSkillListView->InitRangeAcquired(Model::Mst::CharacterAbilityMstModelRepository::GetByMstId(characterMstId),
                                            CharacterModelRepository::GetDataOrMstByCharacterMstId(characterMstId),
                                            before, before + arcana.EffectValue(), false, false);
  addPartType = AddPartType::Arcana;
}

void CommonObjectDetailPopup::ListAwakeningSkills(const ItemModel& item) {
  txtJobSkillListHead->SetText(JOB_AWAKENING_TITLE());
  characterSkillListView->InitRangeAcquired(
      JobAwakeningAbilityMstModelRepository::GetByCharacterMstId(item.JobAwakeningCharacterMstId()), 0, false, false);
  // Awakening skills need the same heading, list and height, so they share the type of the arcana.
  addPartType = AddPartType::Arcana;
}

void CommonObjectDetailPopup::SetAddPartTypeView(AddPartType type) {
  const bool hasSkills = type == AddPartType::Arcana;
  Transform& frame = GetObject().GetTransform();
  // Only the height changes; the width is kept from the present frame.
  frame.SetSize({frame.Size().x, hasSkills ? AddPartTypeArcanaViewInfo.Get() : AddPartTypeNoneViewInfo.Get()});
  txtJobSkillListHead->GetObject().SetActive(hasSkills);
  arcanaPartRootTransform->GetObject().SetActive(hasSkills);
}

}  // namespace Varek::View::Common
