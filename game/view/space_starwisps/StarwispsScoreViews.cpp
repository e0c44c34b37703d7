/*
 * Fills the pages for the result and the ranking. Each page's SetUI first calls Appear, which
 * switches the page on and starts the blinking request for a touch, and then writes its texts. The
 * ranking page also needs SetData beforehand, which fetches the player's own name.
 */
#include "game/view/space_starwisps/StarwispsScoreViews.h"

#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::SpaceStarwisps {

void StarwispsScorePage::Appear() {
  SetActivePageFrontFadePartsObj(true);
  StartTask(BlinkText(touchToNextText, 1));
}

// Runs until its task is stopped. The first change sets the text to visible, so it goes dark only
// after two intervals: with 0.5, after one second.
Routine StarwispsScorePage::BlinkText(Ref<CanvasGroup> text, float intervalTime) {
  for (float alpha = 1; true; alpha = 1 - alpha) {
    co_await Seconds(intervalTime);
    text->SetAlpha(alpha);
  }
}

void SpaceStarwispsResultView::SetUI(const std::string& stageName, int score, int highScore, bool isNewHighScore,
                                     bool isInfiniteShootingStage) {
  Appear();
  scoreValueText->SetText(std::to_string(score));
  highScoreValueText->SetText(std::to_string(highScore));
  // The second text breaks off before the stage's number or name, so stageName has to follow
  // directly.
  stageTitleText->SetText((isInfiniteShootingStage
                               ? LocalizationManager::Localize(22943, "スペーススターウィスプコラボ")
                               : LocalizationManager::Localize(22944, "スペーススターウィスプコラボ 第")) +
                          stageName);
  newText->SetAlpha(isNewHighScore ? 1 : 0);
  // Started only for a new record, since blinking would bring the hidden text back.
  if (isNewHighScore) StartTask(BlinkText(newText, 0.5f));
}

void SpaceStarwispsRankingHighScoreRankPartView::SetUI(int rank, const std::string& name, int score) {
  rankValueText->SetText(std::to_string(rank));
  nameText->SetText(WithoutEffect(name));
  scoreValueText->SetText(std::to_string(score));
}

void SpaceStarwispsRankingView::SetData() { ownName = Model::User::UserModelRepository::GetOwn()->name; }

void SpaceStarwispsRankingView::SetUI(const GetRankingInfoRes& ranking, int highScore) {
  Appear();
  // Rank 0 means that the player has none.
  rankValueText->SetText(ranking.ownRanking == 0 ? "---" : std::to_string(ranking.ownRanking));
  nameText->SetText(WithoutEffect(ownName));
  scoreValueText->SetText(std::to_string(highScore));
  const auto& rows = contentTransform->row;
  for (size_t i = 0; i < rows.size(); i++) {
    // The rows are fixed in number: seven entries fill seven rows and hide the others, and entries
    // beyond the last row don't show.
    const bool isFilled = i < ranking.rankingInfoList.size();
    rows[i]->GetObject().SetActive(isFilled);
    if (!isFilled) continue;
    const auto& info = ranking.rankingInfoList[i];
    rows[i]->SetUI(info.ranking, info.name, info.score);
  }
}

}  // namespace Varek::View::SpaceStarwisps
