/*
 * Opens a movie for the button pressed, after fetching its file where that is needed. OnStart
 * connects the back button and starts the transition by itself, since IsAutoTransition is false.
 * PlayMovie runs as a task of its own for each click.
 */
#include "game/controller/guild/BaseGuildController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/view/guild/GuildButtons.h"

namespace Varek::Controller::Guild {

// The movies that explain guild battles, a button for each.
class GuildTutorialMovieController : public BaseGuildController, public IGuildTutorialMovieEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }
  void OnClickTutorialMovieButton(MoviePattern tutorialMoviePattern) override {
    StartTask(PlayMovie(tutorialMoviePattern));
  }

 private:
  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    StartTask(Start());
  }
  Routine Start() {
    IEventMask::Instance()->Show(MaskType::Transition);
    // One frame passes under the mask before the page moves in.
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }
  // The opening comes with the game, the others are fetched when they are wanted.
  Routine PlayMovie(MoviePattern pattern) {
    // The range relies on the order of the enum: a pattern placed between the first and the fourth
    // would be fetched too, one outside it is played without a download. The download is awaited,
    // so the movie's scene doesn't start before it has ended.
    if (pattern >= MoviePattern::GvGTutorialMovie1 && pattern <= MoviePattern::GvGTutorialMovie4)
      co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByPattern(pattern);
    OnTransitionSceneStart(std::string(NameOf(SceneType::TutorialMovie)),
                           TutorialMovieInitialData{.moviePattern = pattern});
  }

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED_LIST(View::Guild::GuildTutorialMovieButton, guildTutorialMovieListObj, 5);
};
SCENE("GuildTutorialMovie", GuildTutorialMovieController);

}  // namespace Varek::Controller::Guild
