// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::QuestBattle {

// The developers' buttons over a battle: they ask the server to cheat.
class QuestDebugCanvasView : public Component {
 public:
  void OnDebugMenuShowButton() { debugPanel->SetActive(!debugPanel->IsActiveSelf()); }
  void OnSetEnemyhpOne();
  void OnAiWaiting(int isPlayer);
  void OnRecoverSpMax();
  void OnAllAttack();
  void OnAllPlayerDead();
  void OnQuestClear();
  void OnQuestEnd();
  void OnQuestInit();
  void OnReload();

 private:
  WIRED(Button, menuButton);
  WIRED(SceneObject, debugPanel);
  WIRED_TEMPLATE(Button, commandButton);

  void OnCreate() override { debugPanel->SetActive(false); }
  void OnStart() override;
  void AddCommand(const std::string& label, Callback<> command);
};

}  // namespace Varek::View::QuestBattle
