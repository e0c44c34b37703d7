/*
 * Tries out the parts shared by prize events in a small scene of its own, Booth, which has prize
 * pictures, a movie and a ticket question. The tests start that scene, tap its buttons or call its
 * parts, and wait for pictures and movies to come. Two further tests compare the texts of both
 * shooting gachas and open the real animation scene.
 */
#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/drell_shooting_gacha/DrellShootingGachaInitialData.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/common/MovieView.h"
#include "game/view/common/popup/TicketConfirmPopupView.h"
#include "game/view/common/prize/PrizeImage.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

// A stall with a row of prizes, a movie, and a question.
class Booth : public BaseController {
 public:
  WIRED_LIST(PrizeImage, prizes, 8);
  WIRED(Button, askButton);
  WIRED(Button, missingMovieButton);
  WIRED(Button, movieButton);
  WIRED(MovieView, movieView);

  // Statics outlive the scene: a test can change `tickets` between two openings, and the answers
  // gather in `said`. The ticket test counts on starting with 12 and with nothing said.
  static inline int tickets = 12;
  static inline std::string said;

 private:
  void OnStart() override {
    popupMap["Question"] = "Popup/ShootingGachaTop/ShootingGachaConfirmPopup";
    movieButton->onClick.Add([this] { movieView->PlayMovie("vuz/BeltConveyor1.zid"); });
    missingMovieButton->onClick.Add([this] { movieView->PlayMovie("vuz/NoSuchMovie.zid"); });
    // The popup's data is built anew at each tap, so a changed `tickets` shows the next time the
    // question opens.
    askButton->onClick.Add([this] {
      OnShowPopup("Question", TicketConfirmPopupView::InitialData{
                                  .question = "Use 5 of your tickets for a\n5-shot round?",
                                  .ticketNum = tickets,
                                  .price = 5,
                                  .notes = {"", "* You get no bonus points because you are in no guild"},
                                  .okAct = [] { said += "yes "; },
                                  .cancelAct = [] { said += "no "; }});
    });
  }
};
SCENE("Booth", Booth);

struct EventPrizes : PlayFixture {
  // The cast to a reference throws when another screen is open, so Booth has to be started first.
  static Booth& TheBooth() { return dynamic_cast<Booth&>(*BaseController::Instance()); }
};

TEST_F(EventPrizes, AMovieCoversTheScreenUntilItEndsOrIsSkipped) {
  Start("Booth");
  MovieView& movie = *TheBooth().movieView;
  TapAndGoOn("missingMovieButton");
  // A movie that can't be found must report its end as well, or whoever waits for it would wait
  // for ever.
  WaitUntil("a movie that is missing has ended", [&] { return movie.HasMovieEnded(); });
  movie.StopMovie();

  TapAndGoOn("movieButton");
  WaitUntil("it plays", [&] { return movie.IsMoviePlaying(); });
  // At 0.8 the skip button is still hidden while the movie already keeps taps from the button
  // below; 0.4 later the skip button can be used.
  Pass(0.8);
  EXPECT_FALSE(IsShown("movieSkipButton"));
  EXPECT_FALSE(CanTap("askButton"));
  Pass(0.4);
  Shot("movie");
  TapAndGoOn("movieSkipButton");
  WaitUntil("it has ended", [&] { return movie.HasMovieEnded(); });
  // The end stays reported until StopMovie, which also readies the view for the next movie.
  movie.StopMovie();
  EXPECT_FALSE(movie.HasMovieEnded());

  TapAndGoOn("movieButton");
  WaitUntil("it has ended by itself", [&] { return movie.HasMovieEnded(); });
  // Nobody tapped skip this time, and the button is still there after the end; StopMovie then
  // uncovers the screen, so that the question can be tapped.
  EXPECT_TRUE(IsShown("movieSkipButton"));
  movie.StopMovie();
  Tap("askButton");
}

TEST_F(EventPrizes, EachKindOfPrizeHasItsPictureAndOneWithoutAMasterIsEmpty) {
  Start("Booth");
  const auto& prizes = TheBooth().prizes;
  // Each row goes to the prize of the same index; prizes 6 and 7 are filled separately below.
  struct {
    int type, id;
  } const rows[] = {{2, 114}, {12, 303}, {1, 1}, {1, 401}, {14, 0}, {5, 0}};
  for (size_t i = 0; i < std::size(rows); i++) prizes[i]->Show(rows[i].type, rows[i].id, "item_shooting_gacha");
  // Prize 0 has been asked for but its picture may not have come, so prize 6 has to receive it
  // later too.
  prizes[6]->ShowSameAs(*prizes[0]);  // still on its way
  prizes[7]->Show(2, 4711);
  const auto empty = LocalImageAssetProvider::GetEmptyImage();
  const auto pictureOf = [&](size_t i) { return prizes[i]->Sprite()->texture; };
  // A missing sprite and the empty one both mean that nothing has come yet; prize 7 is left out
  // because it stays empty.
  for (size_t i = 0; i < 7; i++)
    WaitUntil("a picture comes", [&] { return prizes[i]->Sprite() && prizes[i]->Sprite() != empty; });
  EXPECT_EQ(prizes[7]->Sprite(), empty);
  EXPECT_EQ(pictureOf(6), pictureOf(0));

  // Two requests follow each other at once on one image. Prize 2 already shows item (1, 1), so its
  // texture tells whether the second request won.
  prizes[0]->Show(2, 113);
  prizes[0]->Show(1, 1);  // the last one counts, whatever comes first
  WaitUntil("the item has come", [&] { return pictureOf(0) == pictureOf(2); });
  // Leaves time for a late answer to the first request, which must not replace the picture.
  Pass(1);
  EXPECT_EQ(pictureOf(0), pictureOf(2));
  Shot("prizes");
}

TEST_F(EventPrizes, WhoHasTooFewTicketsCanOnlyCloseTheQuestion) {
  Start("Booth");
  Tap("askButton");
  // 12 tickets are held and the price is 5, so 12 - 5 = 7 would be left.
  SeeText("ticketAmount", "12 | 7");
  Tap("okButton");
  Tap("askButton");
  Tap("cancelButton");
  Tap("askButton");
  PressBack();
  SeeNoPopup();
  // 4 is less than the price of 5: no remainder is shown, the OK button is gone and another button
  // closes the popup.
  Booth::tickets = 4;
  Tap("askButton");
  SeeText("ticketAmount", "4");
  EXPECT_FALSE(IsShown("okButton"));
  Tap("errorButton");
  SeeNoPopup();
  // One "yes" from OK, then a "no" each from cancel, the back key and the error button: all ways
  // of closing but OK run cancelAct.
  EXPECT_EQ(Booth::said, "yes no no no ");
}

TEST_F(EventPrizes, BothShootingGachasWriteTheirNumbersAlike) {
  using Alley = DrellShootingGachaDefine;
  using Gallery = ShootingGachaDefine;
  Start("Booth");
  // The minute 5 has to come out as "05", and both gachas must write this moment in the same
  // words.
  const DateTime end(2026, 12, 31, 18, 5);
  // Pairs of the text made and the text expected. Large numbers get a comma, as 12,345 does, while
  // a single item shows no count: 1 bell is just "Bell", 1200 are "Bell x1,200".
  const std::pair<std::string, std::string> rows[] = {
      {Gallery::GetGuildSharePointString(99, 100), "99/100pt"},
      {Gallery::GetGuildSharePointTopString(100, 100), "Guild's Grand Prize pt: <color=#B42F00>100</color>/100pt"},
      {Gallery::GetGuildSharePointRewardString(50, 100), "50"},
      {Gallery::GetTicketPossessionString(12'345), "Owned: 12,345"},
      {Gallery::GetExecConfirmPopupUpperString(300, 1), "Use 300 of your tickets for a\n1-shot round?"},
      {Gallery::GetResultTypeString(1), "<size=32>【 Grand Prize 】</size>"},
      {Gallery::GetResultTypeString(0), ""},
      {Gallery::GetResultPointGetString(5), "Your guild gets <color=#B42F00>5</color> Grand Prize pt."},
      {Gallery::GetRewardGetString("a bell"), "You got a bell."},
      {Gallery::GetEventDateString(end), "Open until 2026/12/31 18:05"},
      {Alley::GetEventDateString(end), "Open until 2026/12/31 18:05"},
      {Alley::GetGuildSharePointString(999, 1000), "Bonus pt: 999/1,000 pt"},
      {Alley::GetRewardPointText(1000, 1000), "Bonus pt now: <color=#d9783d>1,000</color>/1,000"},
      {Alley::GetTopPickupRemainingCountText(0), "<color=#d9783d>0</color> left"},
      {Alley::GetRewardRemainingCountText(2), "<color=#B42F00>2</color> left"},
      {Alley::GetResultItemText("Gold", "Bell", 1), "<color=#B42F00>[Gold]</color> Bell"},
      {Alley::GetResultItemText("Gold", "Bell", 1200), "<color=#B42F00>[Gold]</color> Bell x1,200"},
      {Alley::HistoryMaxItemInfoText(), "* The latest 100 are shown"},
  };
  for (const auto& [text, expected] : rows) EXPECT_EQ(text, expected);
}

TEST_F(EventPrizes, TheAlleysMovieFillsTheScreen) {
  Start("DrellShootingGachaAnimation", Controller::DrellShootingGacha::DrellShootingGachaAnimationInitialData{
                                           {.animationMoviePath = "vuz/BackAlleyGacha.zid"}});
  Pass(1.5);
  Shot("alley");
  // The movie fills the screen, but the way to skip it must stay on top and within reach.
  EXPECT_TRUE(CanTap("movieSkipButton"));
}

}  // namespace
}  // namespace Play
