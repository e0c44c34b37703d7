#pragma once
#include <optional>

#include "engine/core/Geometry.h"

namespace Varek::Controller::MyPage {

// The steps of the first run that take place on the home screen.
enum class MyPageTutorialType { None, Clean, Quest };

// What the screen "Mypage" may be opened with.
struct MyPageInitialData {
  // Where the character stands when the player comes back to its story.
  struct CharacterStoryUiData {
    bool isTransitionToCharacterStory{};
    Engine::Vector2 characterPositionShift;
    float characterScale = 1;
  };

  MyPageTutorialType myPageTutorialType{};
  std::optional<CharacterStoryUiData> characterStoryUiData;
  bool isBlackFadeIn{};
};

}  // namespace Varek::Controller::MyPage
