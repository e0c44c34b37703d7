#pragma once
#include <deque>

#include "game/data/tutorial/MiniTutorialType.h"
#include "game/model/tutorial/TutorialStoryMstModel.h"

namespace Varek::View::Tutorial {

// What the popup ScreenNames::MiniTutorialPopupName is opened with.
struct MiniTutorialInitData {
  MiniTutorialType type{};
  std::deque<TutorialStoryMstModel> conversationQueue;
};

}  // namespace Varek::View::Tutorial

namespace Varek {
using View::Tutorial::MiniTutorialInitData;
}  // namespace Varek
