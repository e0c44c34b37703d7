#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/event_handler/quest_out_battle/QuestScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

// The characters on the area map.
namespace Varek::View::QuestOutBattle {

// A character's picture, or that it is only announced. A button on the same object is off while it is.
class QuestCharacter : public Component {
 public:
  void ShowWithComingSoonFlag(bool isComingSoon);
  void SetQuestComingSoonTextView(bool isComingSoon) { characterOffText->GetObject().SetActive(isComingSoon); }
  void SetQuestCharacterImageView(const SpritePtr& sprite);
  void SetQuestCharacterButtonName(const std::string& name) { characterButtonName->SetText(name); }
  void SwitchOnFrameCanvas() { frameImage->SetEnabled(true); }

 private:
  WIRED(Image, questCharacterImage);
  WIRED(Image, frameImage);
  WIRED(Text, characterButtonName);
  WIRED(Text, characterOffText);
};

// The badge of an area that is still to be cleared.
class QuestCharacterBatchView : public Component {
 public:
  // The two effects are copied, once, behind the badge and in front of it.
  void Show(const Ref<SceneObject>& batchEffectImageBG, const Ref<SceneObject>& batchEffectImage);
  void Hide() { GetObject().SetActive(false); }

 private:
  WIRED(Image, questCharacterBatch);
  WIRED(CanvasGroup, batchEffectBlock);

  bool existsEffectInstance = false;
};

class QuestCharacterNameValue : public Component {
 public:
  void SetQuestCharacterNameValueView(const std::string& name) { questCharacterNameValueText->SetText(name); }
  void SetQuestCharacterNameValueTextView(bool isActive) {
    questCharacterNameValueText->GetObject().SetActive(isActive);
  }

 private:
  WIRED(Text, questCharacterNameValueText);
};

// The two names of a shared area.
class QuestCharacterNameAnimationValue : public Component {
 public:
  void SetQuestCharacterNameAnimationValueView(const std::string& characterNameA, const std::string& characterNameB) {
    characterNameAValueText->SetText(characterNameA);
    characterNameBValueText->SetText(characterNameB);
  }

 private:
  WIRED(Text, characterNameAValueText);
  WIRED(Text, characterNameBValueText);
};

// Opens a character's progress.
class QuestCharacterShowPopupButton : public BaseButton<IQuestCharacterShowPopupButtonEventHandller> {
 public:
  void SetData(int value) { characterUniqueId = value; }

  WIRED(Image, characterImage);

 private:
  void Execute(IQuestCharacterShowPopupButtonEventHandller& controller) override {
    controller.OnClickCharacterShowPopup(characterUniqueId, characterImage->Sprite());
  }

  int characterUniqueId{};
};

}  // namespace Varek::View::QuestOutBattle
