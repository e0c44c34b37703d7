/*
 * Lets the player look through four characters by tabs, and plays an effect for the one decided
 * on. Initialize takes the models, prepares the tabs and shows the first character that has a
 * model. After that a tap changes selectNumType, and the view is redrawn from it: the tabs'
 * images, the texts and the avatar. The effect and SelectedMstId go by the same number, through
 * characterMstIds.
 */
#include "game/view/tutorial/TutorialCharacterSelectViews.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterMstModel.h"

namespace Varek::View::Tutorial {

PREFAB("Popup/TutorialCharacterSelection/CharacterSelectConfirmPopup", CharacterSelectConfirmPopupParts);

namespace {

constexpr const char *decided = "\nに決定しました。", *noSuchValue = "値が存在しません";
constexpr int figureOrder = 1;

void Show(const Ref<Image>& image, bool isShown) { image->GetObject().SetActive(isShown); }

}  // namespace

// --- A tab

void TutorialCharacterSelect::SetTutorialCharacterSelectView(bool isSelect) {
  Show(selectBackrgoundOnImage, isSelect);
  Show(selectOnLImage, isSelect);
  Show(selectFrameImage, isSelect);
  Show(selectBackrgoundOffImage, !isSelect);
  Show(noSelectOffImage, !isSelect);
  // This image stays hidden in both states; a selected tab shows its portrait in selectOnLImage.
  Show(selectOnImage, false);
}

void TutorialCharacterSelect::SetPicture(const SpritePtr& portrait) {
  // Without a portrait the tab keeps the sprites it has.
  if (!portrait) return;
  for (const auto& image : {Ref<Image>(noSelectOffImage), Ref<Image>(selectOnImage), Ref<Image>(selectOnLImage)})
    image->SetSprite(portrait);
}

// --- Who it is

void TutorialCharacterDetail::OnCreate() {
  // The text has to lie inside the scroll view's content to move with it, so it is put there
  // before any description is set.
  tutorialCharacterDetailValueText->GetObject().SetParent(tutorialCharacterDetailScrollView->Content().Get(), false);
}

void TutorialCharacterDetail::SetTutorialCharacterDetailView(const Ptr<CharacterModel>& characterModel) {
  // A missing model is logged, and the texts and avatar shown before stay as they are.
  if (!characterModel) return Log::Error(noSuchValue);
  tutorialCharacterNameValueText->SetText(characterModel->Name());
  tutorialCharacterCvNameValueText->SetText("CV:" + characterModel->CharacterVoice());
  tutorialCharacterDetailValueText->SetText(LocalizationManager::ReplaceLinebreaker(characterModel->Description()));
  ShowAvatar(characterModel);
}

void TutorialCharacterDetail::ScrollToTop() { tutorialCharacterDetailScrollView->SetNormalizedPosition({0, 1}); }

void TutorialCharacterDetail::ShowAvatar(const Ptr<CharacterModel>& characterModel) {
  // Only the first character instantiates the avatar. Later ones reuse that copy, so switching
  // tabs doesn't pile up avatars.
  if (characterAvatar) return characterAvatar->ReInitialize(characterModel, nullptr);  // shows itself when it is ready
  characterAvatar = Instantiate(uiAvatarSpine, characterInitPos.Get());
  characterAvatar->GetObject().SetName("CharacterAvatar");
  characterAvatar->GetObject().SetActive(true);
  characterAvatar->Animator()->SetInteger("RoleType", 1);
  characterAvatar->Initialize(characterModel, nullptr, {1, 1});
}

// --- The decision

void EffectTutorialCharacterSelectBouns::SetEffectTutorialCharacterSelectView(int characterMstId) {
  // The effects are ordered like the tabs, not by id: id 5 stands at place 3 and so plays the
  // fourth effect. An id that isn't in the list, such as 4, is logged and nothing is shown.
  const auto place = std::ranges::find(TutorialCharacterSelectGroupParts::characterMstIds, characterMstId);
  if (place == std::end(TutorialCharacterSelectGroupParts::characterMstIds)) return Log::Error(noSuchValue);
  const auto slot = static_cast<size_t>(place - TutorialCharacterSelectGroupParts::characterMstIds);
  GetObject().SetActive(true);
  for (size_t i = 0; i < effectTutorialCharacterSelectList.size(); i++)
    effectTutorialCharacterSelectList[i]->SetActive(i == slot);
  const auto job = CharacterMstModelRepository::GetByCharacterMstId(characterMstId);
  characterSelectValueText->SetText(job.OrBlank().characterUniqueName + LocalizationManager::LocalizeScript(decided));
}

// --- All four

void TutorialCharacterSelectGroupParts::OnCreate() {
  // The tab is captured by value, so each button keeps its own number after the loop has moved on.
  for (int tab = 0; tab < static_cast<int>(tutorialCharacterSelectionButton.size()); tab++)
    tutorialCharacterSelectionButton[tab]->onClick.Add([this, tab] { SetTutorialCharacterSelectGroupView(tab); });
}

void TutorialCharacterSelectGroupParts::Initialize(std::vector<Ptr<CharacterModel>> models) {
  characterModelList = std::move(models);
  for (int tab = 0; tab < static_cast<int>(std::size(characterMstIds)); tab++) {
    tutorialCharacterSelectionButton[tab]->SetMstId(characterMstIds[tab]);
    // A tab whose character has no model stays in its place but can't be tapped.
    tutorialCharacterSelectionButton[tab]->SetInteractable(static_cast<bool>(ModelOf(tab)));
    // Each picture loads in its own task, so the selection below doesn't wait for them.
    StartTask(LoadPicture(tab));
  }
  while (!ModelOf(selectNumType) && selectNumType + 1 < std::ssize(characterMstIds)) selectNumType++;
  SetTutorialCharacterSelectGroupView();
}

Routine TutorialCharacterSelectGroupParts::LoadPicture(int tab) {
  tutorialCharacterSelectList[tab]->SetPicture(co_await CharacterAssetLoader::LoadCharacterIconSprite(ModelOf(tab)));
}

// Searches by master id, so the order of the models passed in doesn't matter. The tab must lie
// within characterMstIds, since it isn't checked here.
Ptr<CharacterModel> TutorialCharacterSelectGroupParts::ModelOf(int tab) const {
  const auto found = std::ranges::find(characterModelList, characterMstIds[tab], &CharacterModel::CharacterMstId);
  return found == characterModelList.end() ? nullptr : *found;
}

void TutorialCharacterSelectGroupParts::SetTutorialCharacterSelectGroupView() {
  for (int tab = 0; tab < static_cast<int>(tutorialCharacterSelectList.size()); tab++)
    tutorialCharacterSelectList[tab]->SetTutorialCharacterSelectView(tab == selectNumType);
  tutorialCharacterDetail->SetTutorialCharacterDetailView(ModelOf(selectNumType));
  // The scroll view is shared by all characters, so without this a new description would open at
  // the place where the last one was left.
  tutorialCharacterDetail->ScrollToTop();
}

void TutorialCharacterSelectGroupParts::SetTutorialCharacterSelectGroupView(int selectNum) {
  // Taps count only once SetIsSetCharacter(true) was called and until isCharacterSelected is set.
  // Tapping the current tab changes nothing, so its description keeps its scroll position.
  if (!isSetCharacter || isCharacterSelected || selectNum == selectNumType) return;
  selectNumType = selectNum;
  SetTutorialCharacterSelectGroupView();
}

void TutorialCharacterSelectGroupParts::OnSetEffectTutorialCharacterSelectBouns() {
  effectTutorialCharacterSelectBouns->SetEffectTutorialCharacterSelectView(SelectedMstId());
}

bool CharacterSelectConfirmPopupParts::SetData(const BaseInitialData& data) {
  const auto* chosen = data.As<InitData>();
  // Data of another kind sets up no figure, and the null pointer then makes the result false.
  if (chosen) characterSpineLParts->SetupWithLayer(chosen->characterMstId, Layer::PopupUI, figureOrder, {});
  return chosen;
}

}  // namespace Varek::View::Tutorial
