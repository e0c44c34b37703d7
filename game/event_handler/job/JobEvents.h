#pragma once
#include "engine/core/Ptr.h"
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Engine {
class Animator;
}
namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Model::Item {
class ItemModel;
}
namespace Varek::View::Common {
class PopupView;
}

// What the screens on which jobs grow are told by their views.
namespace Varek::EventHandler::Job {

class IJobSelectionEventHandler {
 public:
  virtual void OnJobCommonSkillTotalValuePopupOpenButtonClick() = 0;
};

class IJobMergeEventHandler {
 public:
  // The points are those to be spent.
  virtual void OnAddCharacterPoint(int characterMstId, int characterPoint) = 0;
  virtual void OnCharacterEffectSkip() = 0;
};

// The player has agreed in the popup, whose animator plays its end once the flag "isStart" is set.
class IJobLimitBreakSelectionEventHandler {
 public:
  virtual void OnLimitBreak(Ref<View::Common::PopupView> popupView, Ref<Animator> animator,
                            Ptr<Model::Character::CharacterModel> characterModel,
                            Ptr<Model::Item::ItemModel> itemModelLimitBreak) = 0;
  virtual void OnCharacterLimitBreakSkip() = 0;
};
class IJobAwakeningSelectionEventHandler {
 public:
  virtual void OnAwakening(Ref<View::Common::PopupView> popupView, Ref<Animator> animator,
                           Ptr<Model::Character::CharacterModel> characterModel) = 0;
};

}  // namespace Varek::EventHandler::Job

namespace Varek {
using EventHandler::Job::IJobAwakeningSelectionEventHandler;
using EventHandler::Job::IJobLimitBreakSelectionEventHandler;
using EventHandler::Job::IJobMergeEventHandler;
using EventHandler::Job::IJobSelectionEventHandler;
}  // namespace Varek
