/*
 * Keeps the state of one visit to the movie screen and the steps that use it. Initialize fills
 * either the single request or the list, the playing routines work from that, and the input
 * handlers merely stop the player, which lets those routines go on to the end.
 */
#pragma once
#include "engine/movie/MoviePlayer.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/view/tutorial_movie/TutorialMovieButtons.h"

namespace Varek::Controller::Tutorial {

// The screen of all movies ("TutorialMovie"). It plays a file of the device, and then leads on or calls back; one that
// is missing or broken ends at once. Other screens come here through MovieResourceManager.
class TutorialMovieController : public BaseController, public ITutorialMovieEventHandler {
 public:
  using InitialData = TutorialMovieInitialData;
  using InitialMovieListData = Tutorial::InitialMovieListData;

  // Not constant during a visit: it turns to black as soon as a single movie or one of a list is
  // running.
  BackType ViewBackType() const override { return shown.viewBackType; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsShowTouchParticle() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }

  void Initialize(const BaseInitialData& data) override;
  Routine TransitionSequence(Transition transition) override;

  void OnClickSkipMovieButton() override;
  void OnClickMovieImage() override;
  void OnPressAndroidBackKey() override;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  using SkipButtonType = Model::Mst::MovieResourceSkipButtonType;

  Routine PlayByPattern();
  // The bare name, before MovieResourceManager and the download manager turn it into a resource.
  std::string FileName() const;
  SkipButtonType SkipButtonOfPattern() const;
  void ShowSkipButton(SkipButtonType type);
  void Play(const std::string& resourceName);
  Routine UntilMovieEnds();

  void Finish();
  void LeadOn();
  void HideMovie();
  void CallBack(Callback<> callback);

  Routine DownloadList();
  Routine PlayList();

  WIRED(Image, tutorialMovieBackgroundImage);
  WIRED(MoviePlayer, tutorialMovieImage);
  WIRED(ClickTutorialMovieImage, tutorialMovieTransparencyImage);
  WIRED(Text, subtitleText);
  WIRED(TutorialMovieSkipButton, skipButton);
  WIRED(TutorialMovieSkipButton, horizontalSkipButton);
  WIRED(TutorialMovieSkipButton, verticalBottomSkipButton);

  // The request for a single movie. Its viewBackType is overwritten while playing.
  InitialData shown;
  // Unset means that a single movie is played by its pattern.
  std::optional<InitialMovieListData> list;
  size_t downloadedCount = 0;  // of the list
  // Set by the skip button alone, not by a tap on the picture.
  bool isSkip = false;
};

}  // namespace Varek::Controller::Tutorial
