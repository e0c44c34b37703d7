#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/controller/clean/CleanController.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/manager/clean/CleanPlayManager.h"
#include "game/model/user/UserModel.h"
#include "standin/Cleaning.h"
#include "standin/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Slot = Ref<View::Clean::CleanEnemySlot>;

struct Cleaning : PlayFixture {
  static std::vector<Slot> Enemies() {
    const auto field = SceneObject::Find("enemies");
    return field ? field->GetComponent<Manager::Clean::CleanEnemyField>()->Occupied() : std::vector<Slot>();
  }
  static const CleanDataValue& Totals() { return *CleanDataManager::Instance().CleanData; }
  static int Wave() { return CleanDataManager::Instance().CleanWaveData->waveNum; }

  void Enter(Place place = Place::current()) {
    Start();
    Tap("cleaningButtonView/button", place);
    Tap("okButton", place);
    SeeScreen("CleanController", place);
    SeeWave(5, place);
  }
  void SeeWave(size_t count, Place place = Place::current()) {
    WaitUntil(
        "a wave of " + std::to_string(count), [&] { return Enemies().size() == count; }, place);
    Pass(1.2, place);
  }
  // One colour after the other, without lifting the finger.
  void StrokeOver(std::vector<Slot> enemies) {
    std::ranges::stable_sort(enemies, {}, [](const Slot& slot) { return slot->info->colorTypeNum; });
    const auto finger = [&](PointerPhase phase, const Slot& enemy) {
      const Vector2 place = enemy->sphereCollider->PlaceOnScreen();
      Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
      Pass(0.05);
    };
    finger(PointerPhase::Down, enemies.front());
    for (const Slot& enemy : enemies) finger(PointerPhase::Move, enemy);
    Shot("chain");
    finger(PointerPhase::Up, enemies.back());
  }
  void ClearWave(Place place = Place::current()) {
    const int wave = Wave();
    StrokeOver(Enemies());
    WaitUntil(
        "the next wave", [&] { return Wave() != wave && !Enemies().empty(); }, place);
    Pass(0.6, place);
  }
};

TEST_F(Cleaning, ARunFromHomeToItsResult) {
  Enter();
  Shot("first wave");
  ClearWave();
  ClearWave();
  Shot("third wave");
  Pass(3);
  WaitUntil("the last seconds", [] { return IsShown("lastLightFrame"); });
  Pass(0.3);
  Shot("last seconds");
  See("resultPopup/endButton");
  Pass(1);
  Tap("resultPopup/endButton");
  SeeScreen("Mypage");
}

}  // namespace Play
