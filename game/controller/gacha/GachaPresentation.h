#pragma once
#include "engine/core/Callback.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/gacha/animation/GachaAnimationBeforeResultController.h"
#include "game/view/gacha/result/GachaResultView.h"

namespace Varek::Controller::Gacha {

class GachaAnimationController;

// Shows what was drawn: the rope, the books, and what is in them. A part of the gacha's screen, which hands over what
// the animators reach and the views tell. Recycling has a presentation of its own, but shares the books' way from here:
//
//   presentation->GenerateGachaResultView();
//   presentation->OpenBook(tile, record, *machine, [this] { OnRecycleGachaOneBookResultConfirmClick(); });
class GachaPresentation : public Component, public EventHandler::Common::IGachaJobReleaseEventHandler {
 public:
  using CardMstModel = IGachaEventHandler::CardMstModel;
  using GachaRecord = IGachaEventHandler::GachaRecord;
  using CardResult = IGachaEventHandler::CardResult;
  using Results = std::vector<GachaDetailLogRecord>;
  using Pictures = GachaBookRow::Pictures;

  // --- A draw

  bool IsUnderWay() const { return static_cast<bool>(gachaAnimationBeforeResultController); }
  void SwapGachaAnimationBeforeResultPrefab(int repeatCount);
  void LoadGachaAnimationBeforeResultController(int repeatCount);
  static void PlayGachaAnimationBGM(const std::string& cueSheetName, const std::string& cueName);
  void StartGachaAnimation(Ref<View::Common::PopupView> popupView);  // as soon as that has gone
  void OnExitPickupToResultTransition();
  Routine Prepare(GachaExecRes answer);  // fetches its pictures
  void Launch();                         // the rope was pulled
  void ResetGachaSceneAfterResult();

  const std::optional<GachaExecRes>& Answer() const { return gachaExecRes; }  // until the draw has ended

  // --- Also for recycling

  void GenerateGachaResultView();
  void DestroyGachaResultView();
  Ref<GachaResultView> ResultView() const { return gachaResultView; }
  void SetHeaderFooter(bool enable);
  Routine LoadCardImage(Results gachaDetailLog);
  void ForgetReleasedJobs() { jobReleaseList.clear(); }
  // The book opens, shows what is worth an announcement, and then its card.
  void OpenBook(CardResult tile, const GachaDetailLogRecord& record, GachaBookRow& row, Callback<> afterBook);
  void OnBookOpened();  // its clip has ended
  void ShowResultDetail(const CardResult& tile, const GachaDetailLogRecord* record, bool isLevelMax);
  // Over the cards, once all of them are seen.
  void TellAfterBooks(const Results& results, bool asksForReview);
  // The player got a job: those that are known are out of date.
  static bool MustUpdateCharacterListAfterResult(const Results& results, int bonusJobs);

  // --- Events

  // The screen's animators: of the pages, and of the presentation.
  void OnEnterState(const AnimatorStateInfo& state);
  void OnExitState(const AnimatorStateInfo& state);

  void OnGachaConversationSkipButtonClick();
  void OnGachaOneBookResultConfirmClick();
  void OnGachaRareCardGetConfirmClick(const CardMstModel& cardMstModel, const GachaRecord& gachaRecord,
                                      Callback<> nightmareDestroyCallback);
  void OnJobReleaseConfirmButtonClick(const CardMstModel& cardMstModel,
                                      const GachaDetailLogRecord& gachaRecord) override;
  void OnGachaResultDetailButtonClick(CardResult gachaCardResultView);
  void OnGachaResultOpenBookButtonClick(CardResult gachaCardResultView);
  void OnGachaAllBooksResultConfirmClick();
  void OnGachaAllBooksAutomaticOpenConfirmClick();
  void OnOpenPromotionUrl(const std::string& androidUrl, const std::string& iosUrl);

 private:
  GachaAnimationController& Screen() const;
  const GachaDetailLogRecord* RecordOf(const CardResult& tile) const;  // or none

  Routine OnGachaAnimationBegin();
  void ToGachaAnimation();
  void LaunchOneGachaAnimation();
  void LaunchTenGachaAnimation();
  Routine LoadAllSpineAtlasTexture();

  void OnOneGachaResult();
  void OnTenGachaResult();
  void ShowOneBookResult(const CardMstModel& card);
  void SetOneBookResultOkButton();
  void ShowAllBooksResult();
  void OpenNextBook();
  bool AnnounceNextWithoutBook();

  void CheckIfJobResultCard(const CardMstModel& card, const GachaDetailLogRecord& record);
  void CheckIfRareResultCard(const CardMstModel& card, const GachaDetailLogRecord& record);
  bool IsJobRelease(const GachaDetailLogRecord& record);
  Routine EndBooks(Callback<> end);
  Routine ShowPromotionPopup();

  std::optional<GachaExecRes> gachaExecRes;
  Pictures cardResultImageDictionnary;
  std::vector<int> jobReleaseList;  // announced in this draw
  size_t announced = 0;             // of the results that have no book
  bool isEnding = false;

  Ref<GachaAnimationBeforeResultController> gachaAnimationBeforeResultController;  // while a draw is shown
  Ref<GachaResultView> gachaResultView;
  // What follows when the book that is being opened lies open, and when its announcements have been read.
  Callback<> bookOpenRareCheckCallback, bookOpenCallback;
};

}  // namespace Varek::Controller::Gacha
