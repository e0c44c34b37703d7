#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// The parts of the panels that float over the members of a battle, in quests and in guild battles.
namespace Varek::View::Common {

// One bar of HP. What a hit has taken stays as a pale trail for a moment.
class BattleHpGauge : public Component {
 public:
  float Value() const { return bar->FillAmount(); }
  void SetValue(float value);
  void Reset(float value);  // without a trail
  void HideFill();

 private:
  WIRED(Image, trail);
  WIRED(Image, bar);
  double trailRestsUntil{};

  void OnUpdate() override;
};

// The up or the down half of a buff icon. All of them fade in and out by one clock.
class StatusBuffUiIconView : public Component {
 public:
  void Activate(bool isActive);
  void SetStatusValueText(int statusValue) { statusValueText->SetText(std::to_string(statusValue)); }

 private:
  WIRED(Image, icon);
  WIRED(Image, arrowImageRectTrans);
  WIRED(Text, statusValueText);
  WIRED_SELF(CanvasGroup, canvasGroup);
  AUTHORED(bool, isBuff, true);

  void OnUpdate() override;
};

// The level of one buff: above 0 its up half shows, below 0 its down half.
class StatusBuffUiIconSetup : public Component {
 public:
  int StatusValue() const { return statusValue; }
  void SetStatusIcon(int value);  // arrow and number follow with the next synchronisation
  void ResetStatusValue();
  void UpdateSynchronizedAnimation();

 private:
  WIRED(StatusBuffUiIconView, buff);
  WIRED(StatusBuffUiIconView, debuff);
  int statusValue{};

  void OnCreate() override { ResetStatusValue(); }
};

// The icons of attack, defence, magic attack and magic defence.
class StatusBuffIcons : public Component {
 public:
  using Levels = std::array<int, 4>;

  void Show(const Levels& levels);  // those of 0 are hidden
  void Synchronize();

 private:
  WIRED_LIST(StatusBuffUiIconSetup, iconList, 4);
};

// The mark that a player wears beside the name.
class BattleDecorationIconView : public Component {
 public:
  // Hidden without one. A picture that doesn't arrive leaves it as it was.
  void Show(int battleDecorationIcon, Ref<Text> nameText);

 private:
  WIRED_SELF(Image, image);
  int wanted{};

  static Routine Load(Ref<BattleDecorationIconView> self, int id, Ref<Text> nameText);
};

// One marker for each member who aims at this one.
class BattleCommonTargetMarkerList : public Component {
 public:
  void SetCount(int count);
  void SetIcon(const SpritePtr& sprite);

 private:
  WIRED_LIST(Image, targetMarkerListItems, 5);
  WIRED_LIST(SpriteRenderer, targetMarkerListSprites, 0);
};

// Keeps a panel's HP where it is from the start of an action until its hit. A hit that never comes ends the hold, too.
class HpHold {
 public:
  void Lock();
  void Unlock() { heldUntil = 0; }
  bool IsHeld() const;

 private:
  static constexpr double Longest = 5;
  double heldUntil{};
};

// Whether a number from the server or a master picks an entry of a list; says so in the log when it doesn't.
bool IsInList(int index, size_t count, std::string_view what);

}  // namespace Varek::View::Common
