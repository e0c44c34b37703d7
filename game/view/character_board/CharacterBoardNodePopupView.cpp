/*
 * Fills the popup for a single node, whose look depends on the popup type: a table row per type
 * gives the title, the button texts and whether materials and missions appear. SetData passes its
 * data to SetView, which fills all parts and keeps a copy. SetSelectButtonOnStatus then adjusts
 * the selection, the description and the OK button to one ability, and relies on that copy.
 */
#include "game/view/character_board/CharacterBoardNodePopupView.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;

PREFAB("Popup/CharacterBoard/CharacterBoardNodePopup", CharacterBoardNodePopupView);

namespace {

struct PopupViewParam {
  // A missing text becomes an empty string in SetView; for the title that also hides its object.
  std::optional<TextKey> titleText, okButtonText;
  TextKey cancelButtonText;
  bool materialPartsActive, missionPartsActive;
};

// By CharacterBoardPopupType.
constexpr PopupViewParam PopupViewParamArray[] = {
    {Define::PopupTitleTextSkillRelease, Define::PopupButtonTextOk, Define::PopupButtonTextCancel, true, false},
    {Define::PopupTitleTextSkillShortage, {}, Define::PopupButtonTextClose, true, false},
    {{}, {}, Define::PopupButtonTextClose, true, false},
    {{}, {}, Define::PopupButtonTextClose, false, false},
    {Define::PopupTitleTextSkillReselect, Define::PopupButtonTextOk, Define::PopupButtonTextClose, false, false},
    {Define::PopupTitleTextLockConfirm, {}, Define::PopupButtonTextClose, false, true},
    {Define::PopupTitleTextRouteBlockRelease, Define::PopupButtonTextOk, Define::PopupButtonTextCancel, true, false},
    {Define::PopupTitleTextRouteBlockShortage, {}, Define::PopupButtonTextClose, true, false},
    {{}, {}, Define::PopupButtonTextClose, true, false}};

}  // namespace

bool CharacterBoardNodePopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Data of another type leaves the popup untouched and is reported as false.
  if (given) SetView(*given);
  return given;
}

void CharacterBoardNodePopupView::SetView(const InitData& data) {
  // Kept because SetSelectButtonOnStatus compares with the type and the ability chosen at the
  // start.
  initData = data;
  const auto type = data.characterBoardPopupType;
  // The type is used directly as the index, so the rows must stay in the order of the enum, with
  // one for each value.
  const auto& param = PopupViewParamArray[static_cast<int>(type)];
  const auto& abilities = data.abilityMstModelArray;
  const auto found = std::ranges::find(abilities, data.chooseCharacterBoardAbilityMstId, [](const auto& ability) {
    return ability.OrBlank().characterBoardAbilityMstId;
  });
  // Stays blank when the chosen id matches no ability, also when the list is empty.
  const auto shown = found == abilities.end() ? CharacterBoardAbilityMstModel() : *found;

  SetTitle(param.titleText ? (*param.titleText)(data.reChooseStoneNum) : "");
  skillSelectParts->SetView(data.skillIconSpriteArray, abilities, Define::PopupSkillSelectText());
  descriptionParts->SetView(type, shown, data.skillIconSpriteArray.empty() ? nullptr : data.skillIconSpriteArray[0],
                            !data.missionText.empty());
  materialParts->SetView(data.materialInfoArray, param.materialPartsActive);
  missionParts->SetView(data.missionText, param.missionPartsActive);
  buttons->SetUp(param.okButtonText ? (*param.okButtonText)() : "", data.okAction, param.cancelButtonText(),
                 data.cancelAction);
  // Comes last, since it looks at whether the selection part is active and may change the OK
  // button that SetUp has just prepared.
  SetSelectButtonOnStatus(shown);
}

void CharacterBoardNodePopupView::SetTitle(const std::string& text) {
  titleText->SetText(text);
  titleText->GetObject().SetActive(!text.empty());
}

void CharacterBoardNodePopupView::SetSelectButtonOnStatus(const CharacterBoardAbilityMstModel& abilityMstModel) {
  // Without a selection part on show, the description from SetView stands.
  if (!skillSelectParts->GetObject().IsActiveSelf()) return;
  const int id = abilityMstModel.OrBlank().characterBoardAbilityMstId;
  const bool isReselect = initData.characterBoardPopupType == CharacterBoardPopupType::SkillReselect;
  const bool isAnother = id != initData.chooseCharacterBoardAbilityMstId;
  // In a reselection OK appears only for a different ability: if 12 was chosen, selecting 12 hides
  // it and selecting 15 shows it, with the reselect text on the selection button. Other popup
  // types keep the button as SetUp left it.
  if (isReselect) buttons->okButton->GetObject().SetActive(isAnother);
  skillSelectParts->SetSelectButtonOnStatus(
      id, isReselect && isAnother ? Define::PopupSkillReSelectText() : Define::PopupSkillSelectText());
  // Replaces the first icon, which SetView used, with that of the selected ability's button.
  descriptionParts->SetView(initData.characterBoardPopupType, abilityMstModel,
                            skillSelectParts->GetSelectButtonSprite(id), !initData.missionText.empty());
}

}  // namespace Varek::View::CharacterBoard
