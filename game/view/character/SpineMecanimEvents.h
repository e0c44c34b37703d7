#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/figures/Figure.h"
#include "game/Varek.h"

namespace Varek::View::Common {
class SpineEnemy;
}

namespace Varek::View::Character {

class CharacterActionViewBase;

// Calls the animation events of the components beside a figure as its motions raise them.
class FigureEvents : public Component {
  WIRED_SELF(Figure, figure);

  void OnCreate() override;
};

// Tells the character that stands two parents up, and then the screen, when its figure charges or hits.
class SpineMecanimEvents : public Component {
 public:
  enum class GameType { Gvg, Quest, Clean, TutorialGvg, TutorialQuest, TutorialClean };

  bool isSummon = false;  // the figure plays an art or a howl, which hit nobody
  AUTHORED(GameType, characterUseType, GameType::Gvg);

  void Hit();
  void Hitting() { Strike("Hitting"); }
  void Charge() { Relay("Charge"); }
  void Active();
  void PlayGimmick();

 private:
  WIRED_SELF(FigureEvents, figureEvents);
  Ref<CharacterActionViewBase> characterAction;

  Ref<CharacterActionViewBase> Owner();
  void Strike(const std::string& keyName);
  void Relay(const std::string& keyName);
};

class SpineMecanimEventsInClean : public Component {
 public:
  void Appear();

 private:
  WIRED_SELF(FigureEvents, figureEvents);
};

// What the enemies of the SP recovery ask of that game.
class ISpRecoveryController {
 public:
  virtual void EnemyAppearEffect(Vector3 createPos) = 0;

 protected:
  ~ISpRecoveryController() = default;
};

class SpineMecanimEventsInRecovery : public Component {
 public:
  Ref<ISpRecoveryController> SpRecoveryController;

  void Appear();

 private:
  WIRED_SELF(FigureEvents, figureEvents);
};

}  // namespace Varek::View::Character
