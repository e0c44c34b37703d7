// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/QuestDebugCanvasView.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Text.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/Copies.h"

namespace Varek::View::QuestBattle {

using Net::Http::QuestBattle::QuestBattleDebugApi;

// Fills a panel with command buttons and carries out what they ask for. OnStart pairs each label
// with a handler through AddCommand, and most handlers pass the request straight to
// QuestBattleDebugApi without keeping any state here. Opening a stage and reloading go through
// QuestBattleApi and SceneManager instead.
void QuestDebugCanvasView::OnStart() {
  menuButton->onClick.Add([this] { OnDebugMenuShowButton(); });
  AddCommand("Enemy HP 1", [this] { OnSetEnemyhpOne(); });
  // The argument picks the side: 1 stands for the party, and 0 in the next command for the
  // enemies.
  AddCommand("Hold party", [this] { OnAiWaiting(1); });
  AddCommand("Hold enemies", [this] { OnAiWaiting(0); });
  AddCommand("Full SP", [this] { OnRecoverSpMax(); });
  AddCommand("All attack", [this] { OnAllAttack(); });
  AddCommand("Party falls", [this] { OnAllPlayerDead(); });
  AddCommand("Clear", [this] { OnQuestClear(); });
  AddCommand("Time over", [this] { OnQuestEnd(); });
  AddCommand("Open stage 1", [this] { OnQuestInit(); });
  AddCommand("Reload", [this] { OnReload(); });
}

void QuestDebugCanvasView::AddCommand(const std::string& label, Callback<> command) {
  // The copy is placed under the panel, so it appears and disappears with it.
  const auto button = AddCopy(Ref<Button>(commandButton), debugPanel.Get());
  // OnCreate has already switched the panel off by now, so the label must be found on an object
  // that is not active; hence the true.
  button->GetComponentInChildren<Text>(true)->SetText(label);
  button->onClick.Add(std::move(command));
}

void QuestDebugCanvasView::OnSetEnemyhpOne() { QuestBattleDebugApi::EnemyHpOneDebug(); }
void QuestDebugCanvasView::OnAiWaiting(int isPlayer) { QuestBattleDebugApi::WaitingAiActionDebug(isPlayer); }
void QuestDebugCanvasView::OnRecoverSpMax() { QuestBattleDebugApi::RecoverSpDebug(); }
void QuestDebugCanvasView::OnAllAttack() { QuestBattleDebugApi::AllAttackDebug(); }
void QuestDebugCanvasView::OnAllPlayerDead() { QuestBattleDebugApi::AllPlayerDeadDebug(); }
void QuestDebugCanvasView::OnQuestClear() { QuestBattleDebugApi::QuestClearDebug(); }
void QuestDebugCanvasView::OnQuestEnd() { QuestBattleDebugApi::QuestBattleEnd(); }
// The scene is found by its name, so this string has to follow if the scene is renamed.
void QuestDebugCanvasView::OnReload() { SceneManager::Load("QuestBattleController"); }

void QuestDebugCanvasView::OnQuestInit() {
  // The callback drops the reply and just logs, so nothing in this view changes when the stage has
  // been opened.
  QuestBattleApi::InitializeStage(1, 1, 1, 1, [](const auto&) { Log::Debug("InitializeStage"); });
}

}  // namespace Varek::View::QuestBattle
