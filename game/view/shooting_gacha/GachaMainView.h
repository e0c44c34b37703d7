#pragma once
#include "game/view/common/MovieView.h"
#include "game/view/shooting_gacha/GuildSharePtView.h"
#include "game/view/shooting_gacha/ShootingGachaResultViews.h"
#include "game/view/shooting_gacha/ShootingGachaRewardLineUpView.h"

namespace Varek::View::ShootingGacha {

// The shooting gallery: the belt, what a shot costs, the guild's points, and over them the movie and the results.
class GachaMainView : public Component {
 public:
  void InitView(const GetShootingGachaTopRes& res, bool isAfterExec, ShootingGachaType type);
  void SetItemCountView(int itemCountInt);
  void SetEventDateTextView(DateTime time);  // the device's
  void SetLineupView(const GetShootingGachaTopRes& res, bool isAfterExec, ShootingGachaType type);

  // The belt.
  void SetPickupEffRewardView(bool isActive) { rewardLineUpView->SetPickupEffReward(isActive); }
  void RefreshPickupAfterAnimation(const GetShootingGachaTopRes& res);
  void SetObjectPartsView(bool isActive) { rewardLineUpView->SetObjectPartsView(isActive); }
  void SetBeltConveyorAnimationView();
  void SetBeltConveyorMultiAnimationIdleView();
  void SetBeltConveyorMultiAnimationView();
  SceneObject& BeltConveyor() const { return rewardLineUpView->GetObject(); }
  // Keeps all touches away while the belt moves; header and footer are gone meanwhile.
  void SetMask(bool enable);
  bool IsMasked() const { return maskView->GetObject().IsActive(); }

  // Results. The button that draws again stands only on those that came without a movie.
  void SetCardSingleResultView(const GetShootingGachaExecRes& res, bool isMovieSkip);
  void SetCardMultiResultView(const GetShootingGachaExecRes& res, bool isMovieSkip);
  void CloseCardResultView();

  void PlayMovie(const GetShootingGachaExecRes& res, ShootingGachaType type);
  void FadeBeforeMovie();
  void SkipMovie() { gachaMovieImage->SkipMovie(); }
  void StopMovie() { gachaMovieImage->StopMovie(); }
  bool HasMovieEnded() const { return gachaMovieImage->HasMovieEnded(); }
  bool IsMoviePlaying() const { return gachaMovieImage->IsMoviePlaying(); }

 private:
  WIRED(ShootingGachaRewardLineUpView, rewardLineUpView);
  WIRED(Text, eventDateText);
  WIRED(GuildSharePtView, guildSharePtView);
  WIRED(Text, itemCountText);
  WIRED(ShootingGachaExecButton, gachaSingleButtonView);
  WIRED(ShootingGachaExecButton, gachaMultiButtonView);
  WIRED(Image, maskView);
  WIRED(ShootingGachaSSResultView, shootingGachaCardResultView);
  WIRED(ShootingGachaMultiResultView, shootingGachaMultiResultView);
  WIRED(MovieView, gachaMovieImage);
  WIRED(Animator, sceneFadeAnimator);
};

}  // namespace Varek::View::ShootingGacha
