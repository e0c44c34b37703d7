/*
 * Fills three kinds of gacha button from master and player data: one paid with tickets, one drawn
 * for nothing each day, one for a step of a series. Each SetUI lets inherited methods set the
 * shared part and adds its own texts and disabled look. The ticket button keeps its item, because
 * its picture is loaded again whenever the button is enabled. The daily button works out what is
 * left today before it chooses its texts.
 */
#include "game/view/gacha/button/GachaSpecialButtonViews.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/view/gacha/GachaRateViews.h"

namespace Varek::View::Gacha {

static constexpr TextKey freeDrawsAndVideo{51763}, watchVideo{51765};

void GachaTicketButtonView::SetUI(const Varek::GachaMstModel& master, const std::string& rateString,
                                  const std::string& countText, const ItemMstModel& item, int remaining,
                                  bool isAnniversary) {
  SetText(master, rateString, isAnniversary);
  SetCountText(countText);
  SetHeld(remaining);
  itemMstModel = item;
  // A hidden button loads nothing here; OnEnable does it later from the item just stored.
  if (GetObject().IsActive()) LoadPicture();
}

void GachaTicketButtonView::SetHeld(int tickets) {
  remainingTicketText->SetText(GachaDefine::TicketGachaRemainingText(ToStringExtand::ToStringWithComma(tickets)));
}

void GachaTicketButtonView::LoadPicture() {
  const auto show = [this](bool isThere) {
    payTicketImage->GetObject().SetActive(isThere);
    remainingTicketImage->GetObject().SetActive(isThere);
  };
  // Both pictures stay hidden until a sprite arrives, and remain so if the load gives none. Stop
  // stands before the check for an item, so that a blank item also ends a load begun for another.
  show(false);
  pictureLoad.Stop();
  if (!itemMstModel) return;
  pictureLoad.Start(this, ItemAssetLoader::LoadItemSprite(itemMstModel), [=, this](const SpritePtr& picture) {
    if (picture) {
      payTicketImage->SetSprite(picture);
      remainingTicketImage->SetSprite(picture);
    }
    show(static_cast<bool>(picture));
  });
}

void GachaMilestoneParts::Show(const std::string& when, const std::string& what) {
  limitedText->SetText(when);
  // Only this text goes when it is empty; the rate below it is set in any case.
  limitedText->GetObject().SetActive(!when.empty());
  rateText->SetText(what);
}

bool GachaLoopButtonView::IsAdLoop(const Varek::GachaMstModel& master) {
  return master.OrBlank().gachaMstId == GachaContext::freeBaseGachaMstId &&
         ContentsBlocker::Instance().IsContentAvailable(BaseGachaAdContentsBlockerKey);
}

void GachaLoopButtonView::OnCreate() {
  GachaOneTimeButtonView::OnCreate();
  disableParts->SetText(GachaDefine::DailyFreeGachaDisableText());
}

void GachaLoopButtonView::SetUI(const Varek::GachaMstModel& master, const Ptr<GachaDataModel>& data,
                                const std::string& countText, bool isRoyal) {
  GachaOneTimeButtonView::SetUI(master);
  const GachaDataRecord drawn = data ? data->Record() : GachaDataRecord();
  const int today = master->dailyLimitedCount - drawn.drawDailyCount;
  totalLimitedCount = drawn.loopRemainCount;
  // Counts out of range are only logged, and go on unchanged into the texts and checks below.
  if (totalLimitedCount < 0 || totalLimitedCount > master->limitedCount)
    Log::Warning("残り回数エラー：limitedCount {}  loopRemainCount {}", master->limitedCount, totalLimitedCount);
  if (today < 0 || today > master->dailyLimitedCount)
    Log::Warning("残り回数エラー：dailyLimitedCount {}  drawDailyCount {}", master->dailyLimitedCount,
                 drawn.drawDailyCount);
  SetRemaining(today, today);

  bool isViewedAdToday = false;
  CurrentScreen::Send<IGachaAdEventHandler>([&](auto& screen) { isViewedAdToday = screen.IsViewedAdToday(); });
  // With two draws a day and one of them made, today is 1, and the count text asks for the video
  // until it has been viewed. If no screen answers, isViewedAdToday stays false.
  const bool mustWatch =
      IsAdLoop(master) && master->dailyLimitedCount > 1 && drawn.drawDailyCount == 1 && !isViewedAdToday;
  SetCountText(mustWatch ? watchVideo() : countText);
  detailText->SetText(DetailText(master, isRoyal));
  milestoneParts->Show(MilestoneText(), GachaDefine::RoyalGachaRateTextFormat(master->milestoneRarityCount));

  SetPressable(today > 0);
  disableParts->GetObject().SetActive(today <= 0);
}

std::string GachaLoopButtonView::DetailText(const Varek::GachaMstModel& master, bool isRoyal) const {
  const int daily = master->dailyLimitedCount;
  if (isRoyal) return GachaDefine::RoyalGachaDetailTextFormat(RarityWord(master->minRarity), master->minRarityCount);
  // A daily count of 2 is told as one free draw and one for the video.
  if (IsAdLoop(master) && daily > 1) return freeDrawsAndVideo(daily - 1, 1);
  return GachaDefine::NonRoyalGachaDetailTextFormat(daily);
}

// Reads totalLimitedCount, so SetUI has to store it before the call. A count of 5 gives the text
// for 5; 0 with draws left today gives nothing, and 0 with none left gives the text for the next
// time. A negative count gives nothing either.
std::string GachaLoopButtonView::MilestoneText() const {
  if (totalLimitedCount > 0) return GachaDefine::RoyalGachaLimitedTextFormat(totalLimitedCount);
  return totalLimitedCount == 0 && remainingCount <= 0 ? GachaDefine::RoyalGachaNextTimeText() : "";
}

void GachaStepParts::Show(const std::string& step, const std::string& phrase) {
  stepupText->SetText(step);
  stepupBonusText->SetText(phrase);
  GetObject().SetActive(true);
}

void GachaStepupButtonView::SetUI(const GachaStepupDataRecord& entry, const std::string& countText,
                                  const std::string& stepText, const GachaSeriesModel& series) {
  GachaOneTimeButtonView::SetUI(series.UniqueGachaMstModel());
  SetCountText(countText);
  SetPrice(entry.price);
  repeatCount = entry.repeatCount;

  const auto phrase = entry.isAppeal ? entry.catchPhrase : GachaDefine::GetRedString(entry.catchPhrase);
  // Show only switches a part on, so both go off first; otherwise a button used again for the
  // other kind of step would show the two at once.
  stepupButtonsStepParts->GetObject().SetActive(false);
  stepupLapBonusButtonsStepParts->GetObject().SetActive(false);
  (series.IsLapBonusStep() ? stepupLapBonusButtonsStepParts : stepupButtonsStepParts)->Show(stepText, phrase);

  const bool canDraw = series.CanDrawToday();
  SetPressable(canDraw);
  stepupDisableParts->GetObject().SetActive(!canDraw);
  stepupDisableGreyoutCanvasGroup->SetAlpha(canDraw ? GachaDefine::StepupDisableGreyoutCanvasGroupEnableAlpha
                                                    : GachaDefine::StepupDisableGreyoutCanvasGroupDisableAlpha);
  priceText->GetObject().SetActive(!entry.IsFree());
  freeText->GetObject().SetActive(entry.IsFree());
}

}  // namespace Varek::View::Gacha
