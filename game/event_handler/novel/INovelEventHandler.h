/*
 * Links the controls of a novel to the code that acts on them, through one abstract class. Opening
 * and closing are separate calls for the log and for the settings, so the receiver need not work
 * out which was meant.
 */
#pragma once
#include "game/config/novel/NovelDefine.h"
#include "game/model/novel/NovelMstModels.h"

namespace Varek::EventHandler::Novel {

class INovelEventHandler {
 public:
  virtual void OnNextButton() = 0;
  virtual void OnHideButton() = 0;
  virtual void OnAutoButton() = 0;
  virtual void OnLogButton() = 0;
  virtual void OnLogCloseButton() = 0;
  virtual void OnLogVoicePlayButton(const NovelStoryMstModel& page) = 0;
  virtual void OnShowDummyPopup(NovelError error) = 0;
  virtual void OnConfigOpenButton() = 0;
  virtual void OnConfigCloseButton() = 0;
  virtual void OnConfigTextButton() = 0;
};

}  // namespace Varek::EventHandler::Novel

namespace Varek {
using EventHandler::Novel::INovelEventHandler;
}  // namespace Varek
