#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/data/DateTime.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// The panels of a siege: how long it lasts, and what is left of the ship.
namespace Varek::View::GvgBattle {

// Its clock goes on between the server's pushes, and never back.
class GvgBattleShipPanel : public Component {
 public:
  void UpdateNowTime(DateTime newDateTime) { nowtime = newDateTime; }
  void Pause();  // it goes, and what was to come doesn't

 protected:
  class ShipGauge : public Component {
   public:
    WIRED(Image, siegeModeHpGaugeImage);
    WIRED(Text, hpView);
  };

  WIRED(Text, timeView);
  WIRED(ShipGauge, hpGaugeGroup);
  int guildDataId{};

  void OnCreate() override;
  void Start(Routine task);  // in place of the one before
  void ReadClock(DateTime siegeEndTime);
  void ShowHp(int hp, int maxHp);

 private:
  DateTime nowtime, endtime;
  TaskHandle updateCoroutine;

  void OnUpdate() override;
  void OnLateUpdate() override;
  void OnDestroy() override { updateCoroutine.Stop(); }
};

// Of the ship that one guild attacks.
class GvgBattleSiegeModeUiView : public GvgBattleShipPanel {
 public:
  void Activate(float delaytime, int id, bool isEnemySiege);
  void Pause();
  void ShowDamage(int damage, int damageType, float size, bool isMyCharacter);

 private:
  Routine UpdateSiegeData();
};

// Of the own ship while it is attacked.
class GvgBattleRecoveryModeUiView : public GvgBattleShipPanel {
 public:
  void Active(float delaytime, int id);
  void ShowDamage(int damage, int damageType);

 private:
  WIRED_TEMPLATE(Text, damageObject);

  Routine ActiveAction(float delaytime);
  Routine UpdateSiegeData();
};

}  // namespace Varek::View::GvgBattle
