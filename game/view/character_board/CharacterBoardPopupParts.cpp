/*
 * Fills the building blocks that the board's popups share: materials, mission, description, choice
 * of ability, buttons and background. Each part is given its data through one call and shows or
 * hides itself or its pieces to match. The choice has two steps: SetView makes the buttons, then
 * SetSelectButtonOnStatus marks one of them by its ability's id, and can be called again for every
 * tap.
 */
#include "game/view/character_board/CharacterBoardPopupParts.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;

// A missing item counts as 0 and has no picture. Exactly MaxHaveCount is shown plainly; one more
// shows the same number with a "+" and in the other scale.
void CharacterBoardPopupMaterialView::SetView(const Ptr<ItemModel>& itemModel, int needCount) {
  const int count = itemModel ? itemModel->Count() : 0;
  const bool isMax = count > MaxHaveCount;
  const float scale = isMax ? HaveCountTextMaxScale : HaveCountTextNormalScale;
  needCountText->SetText(fmt::format("x{}", needCount));
  haveCountText->SetText(ToStringExtand::ToStringWithComma(std::min(count, MaxHaveCount)) + (isMax ? "+" : ""));
  haveCountText->GetObject().GetTransform().SetScale({scale, scale});

  // The picture stays hidden until the new one is loaded, so that an old one never stands beside
  // the new count. Stopping the earlier load keeps its late result from replacing this one.
  materialImage->SetEnabled(false);
  icon.Stop();
  if (!itemModel) return;
  icon.Start(this, ItemAssetLoader::LoadItemSprite(itemModel->Master()), [this](const SpritePtr& sprite) {
    materialImage->SetSprite(sprite);
    materialImage->SetEnabled(sprite != nullptr);
  });
}

void CharacterBoardPopupMaterialParts::SetView(const std::vector<MaterialInfo>& materialInfoArray, bool isActive) {
  GetObject().SetActive(isActive);
  if (!isActive) return;
  for (const auto& material : materialInfoArray)
    AddCopy(Ref<CharacterBoardPopupMaterialView>(materialViewPrefab), materialContent.Get())
        ->SetView(material.payItemModel, material.payItemNum);
}

void CharacterBoardPopupMissionParts::SetView(const std::string& text, bool isActive) {
  missionText->SetText(text);
  GetObject().SetActive(isActive);
}

// For a gate the title and description are fixed texts and the ability's own aren't used. The icon
// is shown for both if there is one, and the lock is up to the caller, not to the type.
void CharacterBoardPopupDescriptionParts::SetView(CharacterBoardPopupType popupType,
                                                  const CharacterBoardAbilityMstModel& abilityMstModel,
                                                  const SpritePtr& skillIconSprite, bool isLockActive) {
  using enum CharacterBoardPopupType;
  const auto& ability = abilityMstModel.OrBlank();
  const bool isGate =
      popupType == RouteBlockRelease || popupType == RouteBlockShortage || popupType == RouteBlockConfirm;
  titleText->SetText(isGate ? Define::PopupTitleTextRouteBlock()
                            : ability.name + (popupType == LockConfirm ? Define::PopupTitleTextLockSuffix() : ""));
  descriptionText->SetText(isGate ? Define::PopupDescriptionTextRouteBlock() : ability.description);
  iconImage->SetSprite(skillIconSprite);
  iconImage->SetEnabled(skillIconSprite != nullptr);
  iconLockImage->GetObject().SetActive(isLockActive);
}

void CharacterBoardPopupSkillSelectButton::Initialize(int id, const SpritePtr& sprite) {
  abilityMstId = id;
  iconImage->SetSprite(sprite);
  iconImage->SetEnabled(sprite != nullptr);
}

SpritePtr CharacterBoardPopupSkillSelectButton::ButtonSprite() const { return iconImage->Sprite(); }

// Tints the icon and the button's own image together: white if selected, otherwise grey at 128 of
// 255.
void CharacterBoardPopupSkillSelectButton::SetSelected(bool value) {
  const Color colour = value ? Color::White() : Color::FromBytes(128, 128, 128);
  iconImage->SetColor(colour);
  GetComponent<Image>()->SetColor(colour);
}

// One sprite or none is no choice, so the whole part is hidden and gets no buttons.
void CharacterBoardPopupSkillSelectParts::SetView(
    const std::vector<SpritePtr>& skillSelectSpriteArray,
    const std::vector<CharacterBoardAbilityMstModel>& abilityMstModelArray, const std::string& text) {
  DestroyCopies(skillSelectButtonArray);  // with the marker on one of them
  skillSelectText->SetText(text);
  const bool isChoice = skillSelectSpriteArray.size() > 1;
  GetObject().SetActive(isChoice);
  if (!isChoice) return;
  // Sprites and abilities are paired by index and the shorter list decides: 3 sprites with 2
  // abilities make 2 buttons.
  for (size_t i = 0; i < std::min(skillSelectSpriteArray.size(), abilityMstModelArray.size()); i++) {
    skillSelectButtonArray.push_back(
        AddCopy(Ref<CharacterBoardPopupSkillSelectButton>(skillSelectViewPrefab), skillSelectButtonContent.Get()));
    skillSelectButtonArray.back()->Initialize(abilityMstModelArray[i].OrBlank().characterBoardAbilityMstId,
                                              skillSelectSpriteArray[i]);
  }
}

// Needs the buttons from SetView. Every button is tinted anew, so the one chosen before turns
// grey. An id that no button has leaves all of them grey.
void CharacterBoardPopupSkillSelectParts::SetSelectButtonOnStatus(int abilityMstId, const std::string& text) {
  skillSelectText->SetText(text);
  for (const auto& button : skillSelectButtonArray) {
    const bool isSelected = button->AbilityMstId() == abilityMstId;
    button->SetSelected(isSelected);
    if (!isSelected) continue;
    // A single marker serves all buttons: it is made at the first selection and afterwards only
    // moved to the chosen one.
    if (!skillSelectParticleInstance)
      skillSelectParticleInstance = AddCopy(Ref<CharacterBoardParticles>(skillSelectParticlePrefab));
    skillSelectParticleInstance->GetObject().SetParent(&button->GetObject(), false);
  }
}

// Gives no sprite if no button has the id, as when there was no choice to show.
SpritePtr CharacterBoardPopupSkillSelectParts::GetSelectButtonSprite(int abilityMstId) const {
  const auto found = std::ranges::find(skillSelectButtonArray, abilityMstId,
                                       [](const auto& button) { return button->AbilityMstId(); });
  return found == skillSelectButtonArray.end() ? SpritePtr() : (*found)->ButtonSprite();
}

// Both buttons are switched on or off at every call, so one that was hidden for lack of an action
// returns when it is given one.
void CharacterBoardPopupButtons::SetUp(const std::string& okText, const Callback<>& okAction,
                                       const std::string& cancelText, const Callback<>& cancelAction) {
  okButton->SetUp(okText, okAction);
  okButton->GetObject().SetActive(static_cast<bool>(okAction));
  cancelButton->SetUp(cancelText, cancelAction);
  cancelButton->GetObject().SetActive(static_cast<bool>(cancelAction));
}

// Exactly one of the two backgrounds is active after this.
void CharacterBoardPopupBackgroundParts::SetView(bool isMultiBackground) {
  singleBackground->SetActive(!isMultiBackground);
  multiBackground->SetActive(isMultiBackground);
}

}  // namespace Varek::View::CharacterBoard
