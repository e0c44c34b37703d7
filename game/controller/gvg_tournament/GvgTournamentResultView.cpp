/*
 * Presents the best guilds of a tournament, in an ordinary form and in one for the last
 * tournament. The ordinary Play fetches the guilds, downloads the music, fills the teams through
 * Show and runs the animation. The last one keeps the fetched guilds in a member, opens a movie
 * and reaches Show later through PlayResult. In both, a failed fetch closes the view without
 * showing anything.
 */
#include "game/controller/gvg_tournament/GvgTournamentResultView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/util/PlayerText.h"

namespace Varek::Controller::GvgTournament {

PREFAB("Prefab/Varek/GvgTournament/ColosseumDrellResult", GvgTournamentResultView);
PREFAB("Prefab/Varek/GvgTournament/ColosseumDrellLastResult", GvgTournamentLastResultView);

// --- A guild

void GvgTournamentResultGuildView::Initialize(int teamIndexNum, const GvgTournamentResultGuildData& data,
                                              const FlagDictionary& flagDict) {
  const std::string team = Format("{0}{1:D2}", teamNamePrefix, teamIndexNum);
  // The names have to be set before Animate switches the animator on, since the animation finds
  // its objects by them.
  GetObject().SetName(team);
  // The guild's name goes behind the text that the label already has, so a prefix set in the
  // prefab stays.
  guildNameText->SetText(guildNameText->GetText() + WithoutEffect(data.guildName));
  const auto flag = flagDict.find(data.guildCountryCode);
  guildFlag->GetObject().SetActive(flag != flagDict.end());
  if (flag != flagDict.end()) guildFlag->SetSprite(flag->second);
  for (size_t i = 0; i < memberNameTexts.size(); i++) {
    const auto& text = memberNameTexts[i];
    text->GetObject().SetName(Format("{0}_{1}{2:D2}", team, memberNamePrefix, static_cast<int>(i) + 1));
    // With 12 names the last three of the 15 labels are hidden; names after the 15th are left out.
    text->GetObject().SetActive(i < data.memberNames.size());
    if (i < data.memberNames.size()) text->SetText(WithoutEffect(data.memberNames[i]));
  }
}

// --- The result

Routine GvgTournamentResultView::Play() {
  constexpr TextKey numberOfTournament{52169};
  const auto answer = co_await GvgTournamentApi::GetResultGuildDataList({eventId});
  if (!answer) co_return OnClose();
  co_await DonwloadSoundData(BgmCueSheet);
  Show(*answer, numberOfTournament(ToStringExtand::ToStringWithComma(eventId)));
  PlayBgm();
  co_await Animate();
}

void GvgTournamentResultView::Show(const ResultGuildDataListRes& res, const std::string& title) {
  constexpr TextKey resultsOfUltimate32{52167};
  titleText->SetText(title);
  titleText2->SetText(resultsOfUltimate32());
  // Nothing is sorted here: the first guild of the answer gets team 1, and teams without a guild
  // are hidden.
  for (size_t i = 0; i < teams.size(); i++) {
    teams[i]->GetObject().SetActive(i < res.guildDataList.size());
    if (i < res.guildDataList.size()) teams[i]->Initialize(static_cast<int>(i) + 1, res.guildDataList[i], flagDict);
  }
}

std::string GvgTournamentResultView::toKansuji(int64_t number) {
  static constexpr const char* numerals[] = {"〇", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
  static constexpr const char* places[] = {"", "十", "百", "千"};
  // Five groups are enough: the largest int64_t has 19 digits, so place ends at 18 and place / 4
  // at 4.
  static constexpr const char* groups[] = {"", "万", "億", "兆", "京"};
  // The loop below doesn't run for 0 and would leave the text empty.
  if (number == 0) return numerals[0];
  std::string text;
  // Works from the last digit up and puts each piece in front of the text. For 10,050 the 5 gives
  // "五十", the zeros add nothing, and the 1 at place 4 puts "一万" before it: "一万五十".
  for (size_t place = 0; number > 0; place++, number /= 10) {
    const auto digit = static_cast<size_t>(number % 10);
    // At the start of each group of four digits its sign is written, unless all four are 0. So
    // 100,000,000 becomes "一億", with no "万" in it. This must come before the test for a zero
    // digit: in 100,000 the last digit of the group is 0, yet "万" is needed.
    if (place % 4 == 0 && number % 10'000 != 0) text.insert(0, groups[place / 4]);
    if (digit == 0) continue;
    text.insert(0, places[place % 4]);
    // A 1 is left out before 十, 百 and 千 but kept in the last place of a group: 110 is "百十", while
    // 10,000 is "一万".
    if (digit > 1 || place % 4 == 0) text.insert(0, numerals[digit]);
  }
  return text;
}

// --- The last one

Routine GvgTournamentLastResultView::Play() {
  const auto answer = co_await GvgTournamentApi::GetResultGuildDataList({eventId});
  if (!answer) co_return OnClose();
  // PlayResult can run in a task of its own, started by the movie's callback, so the answer has to
  // outlive this routine's locals.
  guilds = *answer;
  co_await DonwloadSoundData(BgmCueSheet_Last);
  co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(
      "ColosseumDrellLastResultMovie");
  PlayMovie();
  // The movie puts the screen to sleep, and this task with it. Where it couldn't be opened, the result follows at once.
  constexpr float longestMove = 5;
  co_await Seconds(longestMove);
  co_await PlayResult();
}

void GvgTournamentLastResultView::PlayMovie() {
  // There are two ways out of the movie: its end leads on to the result, while skipping it closes
  // the whole presentation, result included.
  MovieResourceManager::OpenMovieScreen({.moviePattern = MoviePattern::ColoDrellLastMovie,
                                         .onFinishMovie = Guarded(this, [this] { StartTask(PlayResult()); }),
                                         .isOnAliveTransition = true,
                                         .onSkipMovie = Guarded(this, [this] { OnClose(); })});
}

Routine GvgTournamentLastResultView::PlayResult() {
  // The screen below moves in again first.
  co_await Until([] { return !IEventMask::Instance()->CheckIsMask(MaskType::Transition); });
  IEventMask::Instance()->HideLoadingCircle();
  Show(guilds, "The Last Colosseum Drell");
  co_await Animate();
}

}  // namespace Varek::Controller::GvgTournament
