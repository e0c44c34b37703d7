#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/text/HyphenationTextComponent.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::View::MyPage {

// What the player can do while nothing covers the character.
class MyPageCharacterButtons : public Component {
 public:
  WIRED(HomeEntry<Button>, backButton);
  WIRED(HomeEntry<Button>, storyButton);
  WIRED(HomeEntry<MyPageCharacterVoiceButton>, voiceButton);
  WIRED(HomeEntry<MyPageCharacterChangeButton>, characterChangeButton);
  WIRED(HomeEntry<MyPageBackgroundChangeButton>, backgroundChangeButton);
};

// The chapters of a job's story that its level has opened.
class MyPageStoryPanel : public Component {
 public:
  // Empty for a job without an open chapter.
  void Show(const Model::Character::CharacterModel& job);

  WIRED(Text, nameValueText);
  WIRED(ScrollView, storyScrollView);
  WIRED(Text, storyLockValueText);
  WIRED(Button, closeButton);

 protected:
  void OnCreate() override;

 private:
  WIRED(HyphenationTextComponent, storyValueText);
};

class MyPageStoryPopUpParts : public Component {
 public:
  // A job that is only another dress tells the story of the one that wears it.
  void SetUI(const Model::Character::CharacterModel& characterModel);
  void SetBackgroundChangeButtonActive(bool isActive) { buttonGroup->backgroundChangeButton->SetShown(isActive); }
  void SetBackgroundChangeButtonGrayout(bool isGrayout);

  WIRED(MyPageCharacterButtons, buttonGroup);
  WIRED(MyPageStoryPanel, storyPanel);
};

}  // namespace Varek::View::MyPage
