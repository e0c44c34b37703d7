#pragma once
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/gacha/GachaModel.h"
#include "game/view/gacha/GachaTransitionButtons.h"
#include "game/view/gacha/pickup/GachaPickupCommonView.h"
#include "game/view/gacha/pickup/GachaPickupParts.h"

// The pages of a board of pickups. Each is filled while it is hidden; its card appears with it, and goes with it.
namespace Varek::View::Gacha {

class GachaPickupWeaponView : public GachaPickupCommonView {
 public:
  void SetUI(const CardMstModel& cardMstModel, const CardStoryMstModel& cardStoryMstModel, const std::string& skillName,
             const SpritePtr& skillIcon);
  void ShowRecycleWarning(bool showWarningText);  // its kind is left out for the weapon that was chosen
  void FadeoutCurrentPickup() { FadeoutWeapon(); }

 protected:
  void OnEnable() override;

 private:
  WIRED(GachaPickupTitleView, gachaPickupTitleView);
  WIRED(GachaPickupCommonSkillView, gachaPickupCommonSkillView);
  WIRED(GachaPickupStatusView, gachaPickupStatusView);
  WIRED(GachaPickupStatsView, gachaPickupStatsView);
  WIRED(GachaPickupDescriptionView, gachaPickupDescriptionView);
  WIRED_OPTIONAL(SceneObject, recycleGachaWarningImage);
};

// A weapon that brings a job, who stands before it.
class GachaPickupSpecialWeaponView : public GachaPickupCommonView {
 public:
  void SetUI(const Ptr<CharacterModel>& characterModel, const CardMstModel& cardMstModel, const std::string& skillName,
             const SpritePtr& skillIcon, bool isFirstPickup, Vector2 offsetPosition);
  void FadeoutCurrentPickup();

 protected:
  void OnEnable() override;

 private:
  WIRED(GachaPickupTitleView, gachaPickupTitleView);
  WIRED(GachaPickupCommonSkillView, gachaPickupCommonSkillView);
  WIRED(GachaPickupStatusView, gachaPickupStatusView);
  WIRED(GachaPickupStatsView, gachaPickupStatsView);
  AUTHORED(Vector2, raritySEffectPosition, 0, -50);
  float spineAppearDelay = 0;
};

class GachaPickupNightmareView : public GachaPickupCommonView {
 public:
  void SetUI(const CardMstModel& cardMstModel, const std::string& skillName, const SpritePtr& skillIcon,
             Vector2 offsetPosition);
  void FadeoutCurrentPickup() { FadeoutNightmareSpine(); }

 protected:
  void OnEnable() override;

 private:
  WIRED(GachaPickupTitleView, gachaPickupTitleView);
  WIRED(GachaPickupNightmareSkillView, gachaPickupNightmareSkillView);
  WIRED(GachaPickupStatsView, gachaPickupStatsView);
};

// Words in place of a card. They appear a moment after their board, with an effect.
class GachaSignboardView : public Component {
 public:
  void SetText(const std::string& main, const std::string& under = "");
  void EnableCycleTextEffetPrefab(bool enable) { cycleTextEffetPrefab->GetObject().SetActive(enable); }

 protected:
  void OnEnable() override { StartTask(Appear()); }
  void OnDisable() override { EnableCycleTextEffetPrefab(false); }

 private:
  Routine Appear();

  WIRED(Particles, cycleTextEffetPrefab);
  WIRED(Text, mainText);
  WIRED_OPTIONAL(Text, underText);
};

// Of a series that leaves out what the player has drawn before.
class GachaPickupCollectionView : public GachaSignboardView {
 public:
  void SetUI(const GachaModel& gachaModel, int gachaSeriesMstId, bool isPaidCollectionGacha);
};

// Of a limit-break gacha for which no cards have been chosen yet.
class GachaPickupLimitBreakView : public GachaSignboardView {
 public:
  void SetUI(const std::optional<LimitBreakGachaDataRecord>& limitBreakGachaDataModel);
};

class GachaPickupReturnButton : public GachaClickButton<&IGachaEventHandler::OnGachaPickupReturnButtonClick> {};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPickupCollectionView;
using View::Gacha::GachaPickupLimitBreakView;
using View::Gacha::GachaPickupNightmareView;
using View::Gacha::GachaPickupReturnButton;
using View::Gacha::GachaPickupSpecialWeaponView;
using View::Gacha::GachaPickupWeaponView;
}  // namespace Varek
