/*
 * Declares the tabs, the details, the effect and the confirm popup for choosing a first character.
 * TutorialCharacterSelectGroupParts ties the first three together: it keeps the models and the
 * number of the selected tab, and passes the others what they have to show. Its owner calls
 * Initialize, allows taps with SetIsSetCharacter(true), and sets isCharacterSelected to lock the
 * choice. The confirm popup stands apart and is given only a master id.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/tutorial/ITutorialCharacterSelectionEventHandler.h"
#include "game/view/character/CharacterSpineLParts.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/popup/PopupButtons.h"

// The characters of the story among whom a new player chooses the first. All of it goes by their master ids: whoever
// the masters lack can't be chosen, and the others keep their places.
namespace Varek::View::Tutorial {

// Carries the master id that Initialize gives it and reports that id to the handler. The redraw of
// the tabs takes another way, through the onClick listener the group adds in its OnCreate.
class TutorialCharacterSelectionButton : public BaseButton<ITutorialCharacterSelectionEventHandler> {
 public:
  int MstId() const { return characterMstId; }
  void SetMstId(int value) { characterMstId = value; }

 protected:
  void Execute(ITutorialCharacterSelectionEventHandler& controller) override {
    controller.OnSelectTutorialCharacter(characterMstId, true);
  }

 private:
  int characterMstId{};
};

class TutorialCharacterSelectionCompleteButton
    : public ClickButton<&ITutorialCharacterSelectionEventHandler::OnCompleteSelection> {};

// One of the tabs.
class TutorialCharacterSelect : public Component {
 public:
  void SetTutorialCharacterSelectView(bool isSelect);
  void SetPicture(const SpritePtr& portrait);

 private:
  WIRED(Image, selectBackrgoundOffImage);
  WIRED(Image, selectBackrgoundOnImage);
  WIRED(Image, noSelectOffImage);
  WIRED(Image, selectOnImage);
  WIRED(Image, selectOnLImage);
  WIRED(Image, selectFrameImage);
};

class TutorialCharacterDetail : public Component {
 public:
  void SetTutorialCharacterDetailView(const Ptr<CharacterModel>& characterModel);
  void ScrollToTop();

 protected:
  void OnCreate() override;

 private:
  void ShowAvatar(const Ptr<CharacterModel>& characterModel);

  WIRED(Text, tutorialCharacterNameValueText);
  WIRED(Text, tutorialCharacterCvNameValueText);
  WIRED(ScrollView, tutorialCharacterDetailScrollView);
  WIRED(Text, tutorialCharacterDetailValueText);
  WIRED(SceneObject, characterInitPos);
  WIRED_TEMPLATE(Character::SpineAvatar, uiAvatarSpine);

  // Null until the first character is shown, then kept and initialized again for each further one.
  Ref<Character::SpineAvatar> characterAvatar;
};

// What is played once the player has decided.
class EffectTutorialCharacterSelectBouns : public Component {
 public:
  void SetEffectTutorialCharacterSelectView(int characterMstId);

 private:
  WIRED_LIST(SceneObject, effectTutorialCharacterSelectList, 4);
  WIRED(Text, characterSelectValueText);
};

class TutorialCharacterSelectGroupParts : public Component {
 public:
  // The place in this array also indexes the tabs, their buttons and the effects, which are all
  // lists of 4. A fifth id needs those lists extended as well.
  static constexpr int characterMstIds[] = {1, 2, 3, 5};  // by the places of the tabs

  // Shows the first of them.
  void Initialize(std::vector<Ptr<CharacterModel>> characterModelList);
  // Tab 3 gives id 5. This is valid at any time, even before Initialize, because selectNumType
  // starts at 0 and moves only within the tabs.
  int SelectedMstId() const { return characterMstIds[selectNumType]; }
  // Redraws the current tab whatever the two flags say; the overload with a number obeys them.
  void SetTutorialCharacterSelectGroupView();
  void SetTutorialCharacterSelectGroupView(int selectNum);
  void OnSetEffectTutorialCharacterSelectBouns();
  void SetIsSetCharacter(bool value) { isSetCharacter = value; }

  bool isCharacterSelected = false;  // for good

 protected:
  void OnCreate() override;

 private:
  Ptr<CharacterModel> ModelOf(int tab) const;
  Routine LoadPicture(int tab);

  WIRED(TutorialCharacterDetail, tutorialCharacterDetail);
  WIRED_LIST(TutorialCharacterSelect, tutorialCharacterSelectList, 4);
  WIRED_LIST(TutorialCharacterSelectionButton, tutorialCharacterSelectionButton, 4);
  WIRED(ShowPagePopupButton, decideButton);
  WIRED(EffectTutorialCharacterSelectBouns, effectTutorialCharacterSelectBouns);

  std::vector<Ptr<CharacterModel>> characterModelList;
  int selectNumType = 0;
  // Holds back taps until the owner sets it; Initialize leaves it alone.
  bool isSetCharacter = false;
};

// The popup "CharacterSelectConfirmPopup".
class CharacterSelectConfirmPopupParts : public PopupView {
 public:
  struct InitData {
    int characterMstId{};
  };
  // Returns false unless the popup is opened with its own InitData.
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Character::CharacterSpineLParts, characterSpineLParts);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(TutorialCharacterSelectionCompleteButton, okButton);
};

}  // namespace Varek::View::Tutorial
