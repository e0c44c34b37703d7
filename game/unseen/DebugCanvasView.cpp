// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/DebugCanvasView.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Screen.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/manager/se/SeManager.h"
#include "game/net/gvg_battle/GvgBattleDebugApi.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

using EventHandler::GvgBattle::IGvgBattlePlayEventHandler;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;

// Builds a panel of debug buttons over the battle screen and acts on their presses. OnCreate hides
// the panel, OnStart fills it with copies of one template button, and OnDebugMenuShowButton turns
// it on and off. A command calls GvgBattleDebugApi, changes the frame rate and screen size, or
// goes through Tell to the screens that implement the battle's handler interfaces. Tell takes its
// argument types from the method pointer alone, so the other arguments merely convert to the
// parameters that the method has.
template <class Interface, class... Args>
static void Tell(void (Interface::*operation)(Args...), std::type_identity_t<Args>... args) {
  CurrentScreen::Send<Interface>([&](Interface& screen) { (screen.*operation)(args...); });
}

void DebugCanvasView::OnCreate() {
  debugPanel->SetActive(false);
  menuButton->onClick.Add({this, &DebugCanvasView::OnDebugMenuShowButton});
}

void DebugCanvasView::OnStart() {
  ScreenSetView();
  AddServerCommands();
  AddStageCommands();
  AddCommand("Fine screen", [this] { ChangeScreenQualityGood(); });
  AddCommand("Medium screen", [this] { ChangeScreenQualityMiddle(); });
  AddCommand("Coarse screen", [this] { ChangeScreenQualityBad(); });
  // Made by hand and not through AddCommand, so that a press leaves the panel open. Closing it
  // would set soundIndex back to 0, and repeated presses could not walk through the list.
  const auto sound = AddCopy(Ref<Button>(commandButton), debugPanel.Get());
  sound->GetComponentInChildren<Text>(true)->SetText("Next sound");
  sound->onClick.Add({this, &DebugCanvasView::SoundPlay});
}

// Each closes the panel.
void DebugCanvasView::AddCommand(const std::string& label, Callback<> command) {
  const auto button = AddCopy(Ref<Button>(commandButton), debugPanel.Get());
  button->GetComponentInChildren<Text>(true)->SetText(label);
  button->onClick.Add(std::move(command));
  // This handler toggles and does not simply close. A command that also called
  // OnDebugMenuShowButton itself would therefore open the panel again.
  button->onClick.Add({this, &DebugCanvasView::OnDebugMenuShowButton});
}

void DebugCanvasView::AddServerCommands() {
  using Api = GvgBattleDebugApi;
  AddCommand("Arts anew", Api::ArtRecordReset);
  AddCommand("Own row falls", Api::OwnAllDeadDamage);
  AddCommand("I fall", Api::OwnDeadDamage);
  AddCommand("Enemy row falls", Api::EnemyAllDeadDamage);
  AddCommand("Revive own row", Api::OwnAllRevive);
  AddCommand("Full SP", Api::ownSpRecover);
  AddCommand("No SP", Api::ownSpEmpty);
  AddCommand("Shorten siege", Api::shorteningSiegeTime);
  AddCommand("Damage ship", Api::updateSiegeHp);
  AddCommand("Call a god", Api::ultimateArtDataSet);
  // The methods that take arguments are wrapped in lambdas, since a button's callback passes none.
  // The flag picks the side: true for one's own, false for the enemy.
  AddCommand("God: own +5", [] { Api::ultimateArtDataCountUp(5, true); });
  AddCommand("God: enemy +5", [] { Api::ultimateArtDataCountUp(5, false); });
  AddCommand("Allow notice", Api::enableNotification);
  AddCommand("Own HP low", [] { Api::SetTinyHp(0); });
  AddCommand("Enemy HP low", [] { Api::SetTinyHp(1); });
  AddCommand("All automatic", [] { Api::changeAllAi(1); });
  AddCommand("All by hand", [] { Api::changeAllAi(0); });
}

void DebugCanvasView::AddStageCommands() {
  using Play = IGvgBattlePlayEventHandler;
  using Ui = IGvgBattleUiEventHandler;
  AddCommand("Stage", [] { Tell(&Play::OnPlayCameraOffForDebug); });
  AddCommand("Panels", [] { Tell(&Play::OnPlayStatusOffForDebug); });
  AddCommand("Figures", [] { Tell(&Play::OnPlayAvatarOffForDebug); });
  AddCommand("Scenery", [] { Tell(&Play::OnBackgroundBigOffForDebug); });
  AddCommand("Its effects", [] { Tell(&Play::OnBackgroundEffectOffForDebug); });
  AddCommand("Its objects", [] { Tell(&Play::OnBackgroundObjectOffForDebug); });
  AddCommand("Display", [] { Tell(&Ui::OnUiCameraOffForDebug); });
  // The lambda copies god, because the loop variable is long gone when the button is pressed. The
  // six buttons send 10001 to 10006.
  for (int god = 1; god <= 6; god++)
    AddCommand("Film " + std::to_string(god), [god] { Tell(&Ui::OnTestSinmaMovie, 10'000 + god); });
  // Does without AddCommand because EndBattle toggles the panel itself when it is done. A second
  // toggle on the press would leave the panel open at the end.
  const auto end = AddCopy(Ref<Button>(commandButton), debugPanel.Get());
  end->GetComponentInChildren<Text>(true)->SetText("End");
  end->onClick.Add({this, &DebugCanvasView::PlayBattleEnd});
}

void DebugCanvasView::OnDebugMenuShowButton() {
  const bool isShown = debugPanel->IsActiveSelf();
  // Closing rewinds the sounds, so the next opening starts again with the first cue.
  if (isShown) soundIndex = 0;
  debugPanel->SetActive(!isShown);
}

void DebugCanvasView::SoundPlay() {
  if (soundCueNames->empty()) return;
  const std::string& cue = soundCueNames->at(soundIndex);
  // Moves on before the cue is checked, so that an empty entry costs one press and does not block
  // the list. With three cues the index runs 0, 1, 2 and then 0 again.
  soundIndex = (soundIndex + 1) % soundCueNames->size();
  if (cue.empty()) return;
  // "se_quest@015" gives the sheet "se_quest". Without an '@', find returns npos and the whole cue
  // serves as the sheet's name.
  const std::string sheet = cue.substr(0, cue.find('@'));
  Log::Warning("Play - {}/{}", sheet, cue);
  soundNameText->SetText(cue);
  Manager::Se::SeManager::TestPlaySound(sheet, cue);
}

// A window keeps the size that its owner has given it.
void DebugCanvasView::SetScreen(int framesPerSecond, int width, int height) {
  Time::SetTargetFrameRate(framesPerSecond);
  if (auto& device = RenderDevice::Current(); device.FillsScreen()) device.Resize(width, height);
  // Comes last, so that the label tells what is in force and not what was asked for. In a window
  // the coarse setting changes the frame rate to 30 while the size shown stays that of the window.
  ScreenSetView();
}

void DebugCanvasView::ScreenSetView() {
  const Vector2 size = Screen::Size();
  textView->SetText(fmt::format("Res:{}x{}, FPS:{}", size.x, size.y, Time::TargetFrameRate()));
}

void DebugCanvasView::PlayBattleEnd() {
  Tell(&IGvgBattleUiEventHandler::OnEndBattleForDebug);
  StartTask(EndBattle());
}

Routine DebugCanvasView::EndBattle() {
  for (int times = 0; times < 3; times++) {
    // Waits between the calls but not before the first, so three calls take two waits.
    if (times > 0) co_await NextFrame();
    Tell(&IGvgBattleUiEventHandler::OnEndBattleForDebug);
  }
  OnDebugMenuShowButton();
}

}  // namespace Varek::View::GvgBattle
