#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::EventHandler::Character {

class ICharacterDetailEventHandler {
 public:
  // The story is about to show. The screen says when, as a new part of it may have to open first.
  virtual void OnCheckStoryOpen(Ref<SceneObject> jobStoryParts) = 0;
};
class IJobConfirmGvgSpecialEffectButtonEventHandler {
 public:
  virtual void OnClickJobConfirmGvgSpecialEffectButton() = 0;
};
class IChangeCharaVisualSEventHandler {
 public:
  virtual void OnChangeCharaVisualSButtonClicked() = 0;
};
class IChangeCharaVisualLEventHandler {
 public:
  virtual void OnChangeCharaVisualLButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Character

namespace Varek {
using EventHandler::Character::IChangeCharaVisualLEventHandler;
using EventHandler::Character::IChangeCharaVisualSEventHandler;
using EventHandler::Character::ICharacterDetailEventHandler;
using EventHandler::Character::IJobConfirmGvgSpecialEffectButtonEventHandler;
}  // namespace Varek
