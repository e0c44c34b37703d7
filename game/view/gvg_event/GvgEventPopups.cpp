/*
 * Fills the popups of the league's top from the data they are opened with. Each SetData casts the
 * BaseInitialData to its own popup's struct and returns false when the type does not fit, before
 * it has touched a text or a picture. After that the data goes one way, from the struct into the
 * wired texts, images and buttons. The popup of the final also makes two copies of one side view
 * and fills them through SetUI. The rules popup reads no data and only arranges its scene objects
 * on creation.
 */
#include "game/view/gvg_event/GvgEventPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgEvent {

PREFAB("Popup/GvgEventTop/GvgEventEntryQuestionPopup", GvgEventEntryQuestionPopupParts);
PREFAB("Popup/GvgEventTop/GvgEventVersusItemPopup", GvgEventVersusItemPopupView);
PREFAB("Popup/GvgEventTop/HowToPlayGvgEventPopUpParts", HowToPlayGvgEventPopUpParts);
PREFAB("Popup/GvgEventTop/HowToGuildPointPopUpParts", HowToGuildPointPopupParts);
PREFAB("Popup/GvgEventTop/GvgEventRulePopUpParts", GvgEventRulePopUpParts);

// --- The entry

bool GvgEventEntryQuestionPopupParts::SetData(const BaseInitialData& data) {
  const auto* question = data.As<InitData>();
  if (!question) return false;
  // Without tournament info the four tournament texts are left as they are, since only
  // ShowTournament switches them.
  if (question->gvgTournamentInfo) ShowTournament(*question->gvgTournamentInfo, question->isDisplayNotice);
  gvgEventEntryQuestionPopupNoticeText->GetObject().SetActive(question->isDisplayNotice);
  descriptionText->SetText(question->description);
  // A missing callback is skipped, so the button keeps the action it already has.
  if (question->okAct) okBtn->SetAction(question->okAct);
  if (question->cancelAct) cancelBtn->SetAction(question->cancelAct);
  return true;
}

// The battles of a guild that enters late count from another one on.
void GvgEventEntryQuestionPopupParts::ShowTournament(const GvgEventTopModel::GvgTournament& tournament,
                                                     bool isDisplayNotice) {
  constexpr TextKey firstPreliminary{52171};
  const bool isTarget = isDisplayNotice && tournament.isTargetGvgEvent;
  // The three texts about another time need the target notice as well. For an entry with
  // isTargetGvgEvent set, a prevGvgTimeType of 0 shows the notice alone, and 2 shows the notice
  // and all three texts. When isDisplayNotice is false, all four are hidden whatever the
  // tournament says.
  const bool isFromAnotherTime = isTarget && tournament.prevGvgTimeType > 0;
  gvgTournamentTargetNotice->GetObject().SetActive(isTarget);
  for (const auto& text : {gvgTournamentTargetDiffNoticeTitleText.Get(), gvgTournamentTargetDiffNoticeTimeText.Get(),
                           gvgTournamentTargetDiffNoticeExplainText.Get()})
    text->GetObject().SetActive(isFromAnotherTime);
  // The start time is kept in Japanese time and must be converted before it is written. It is
  // filled in even while its text is hidden.
  gvgTournamentTargetDiffNoticeTimeText->SetText(
      firstPreliminary(ServerTime::GetConvertTimeFromJst(tournament.prevGvgBattleStartTime).ToString("t")));
}

// --- The final

void GvgEventVersusItemView::SetUI(int guildDataId, const std::string& guildName, int ranking,
                                   const std::string& guildMasterName, bool isOwn) {
  // Names are written by players, so they go through WithoutEffect before display; an empty one
  // becomes a dash.
  const auto orNone = [](const std::string& name) { return name.empty() ? "-" : WithoutEffect(name); };
  guildSelectedFrameParts->SetActive(isOwn);
  guildNameText->SetText(orNone(guildName));
  // Ranks count from 1, so 0 or less means that there is none and gives a dash.
  guildRankText->SetText(
      ranking < 1 ? "-"
                  : Format(LocalizationManager::LocalizeScript("{0}位"), ToStringExtand::ToStringWithComma(ranking)));
  guildMasterNameText->SetText(orNone(guildMasterName));
  gvgEventGuildDetailButton->SetGuildDataId(guildDataId);
}

bool GvgEventVersusItemPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  const auto& match = initial->gvgEventSelectionScheduleModel;
  // Guild B is taken for the own one whenever A is not, so the match must be one of the own
  // guild's. With own 7, A 3 and B 7, isOwnA is false: B goes to the left with the frame, A to the
  // right without it.
  const bool isOwnA = initial->ownGuildDataId == match.guildDataIdA;
  leftGvgEventVersusItemView = AddCopy(gvgEventVersusItemViewPrefab, leftGvgEventVersusItemViewParent.Get());
  rightGvgEventVersusItemView = AddCopy(gvgEventVersusItemViewPrefab, rightGvgEventVersusItemViewParent.Get());
  (isOwnA ? leftGvgEventVersusItemView : rightGvgEventVersusItemView)
      ->SetUI(match.guildDataIdA, match.guildDataNameA, match.rankingA, match.guildMasterNameA, isOwnA);
  (isOwnA ? rightGvgEventVersusItemView : leftGvgEventVersusItemView)
      ->SetUI(match.guildDataIdB, match.guildDataNameB, match.rankingB, match.guildMasterNameB, !isOwnA);
  return true;
}

// --- Explanations

bool HowToPlayGvgEventPopUpParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // An empty list is refused, so ShowPictures gets at least one entry.
  if (!initial || initial->howToPlaySprites.empty()) return false;
  ShowPictures(initial->howToPlaySprites);
  return true;
}

bool HowToGuildPointPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial && initial->howToGuildPointSprites)
    howToGuildPointTranslateImage->SetSprite(initial->howToGuildPointSprites);
  // Only data of another type fails; a missing sprite still opens the popup.
  return initial;
}

// The text becomes a child of the scroll view's content so that it scrolls with it.
void GvgEventRulePopUpParts::OnCreate() { rulesText->GetObject().SetParent(rules->Content().Get(), false); }

}  // namespace Varek::View::GvgEvent
