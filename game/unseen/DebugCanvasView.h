// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// The developers' buttons over a guild battle: they ask the server to cheat, switch parts of the stage off and play
// sounds. No screen of the players has them.
class DebugCanvasView : public Component {
 public:
  void OnDebugMenuShowButton();
  void SoundPlay();  // the next one

  void ChangeScreenQualityGood() { SetScreen(60, 750, 1334); }
  void ChangeScreenQualityMiddle() { SetScreen(60, 480, 852); }
  void ChangeScreenQualityBad() { SetScreen(30, 320, 568); }

  // Lets the battle's last seconds begin, whatever it does just then.
  void PlayBattleEnd();

 private:
  void OnCreate() override;
  void OnStart() override;
  void AddCommand(const std::string& label, Callback<> command);
  void AddServerCommands();
  void AddStageCommands();
  void SetScreen(int framesPerSecond, int width, int height);
  void ScreenSetView();
  Routine EndBattle();

  WIRED(Text, textView);
  WIRED(Text, soundNameText);
  WIRED(Button, menuButton);
  WIRED_AS(SceneObject, debugPanel, "DebugButtonPanel");
  WIRED_TEMPLATE(Button, commandButton);
  // Each begins with the name of its sheet: "se_quest@015".
  AUTHORED(std::vector<std::string>, soundCueNames);
  size_t soundIndex{};
};

}  // namespace Varek::View::GvgBattle
