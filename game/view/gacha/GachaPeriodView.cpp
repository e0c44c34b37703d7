/*
 * Shows the time left on a gacha series and lays the view out for a series with or without an
 * announcement. SetUI and SetLoopUI are the two entries: each stores the series, switches off the
 * other's period display and ends in SetDetailUI, which picks the positions. Both dereference the
 * series, so it must not be none.
 */
#include "game/view/gacha/GachaPeriodView.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/language/LocalizeUtils.h"

namespace Varek::View::Gacha {

namespace {

// Logs one warning at most: when both times differ, only the start is reported. With one draw
// missing there is nothing to compare.
void CheckPeriods(const GachaMstModel& one, const GachaMstModel& ten) {
  if (!one || !ten) return;
  if (one->startTime != ten->startTime) {
    Log::Warning(GachaDefine::InvalidGachaStartPeriodWarningText, one->startTime.ToString(), ten->startTime.ToString());
  } else if (one->endTime != ten->endTime) {
    Log::Warning(GachaDefine::InvalidGachaEndPeriodWarningText, one->endTime.ToString(), ten->endTime.ToString());
  }
}

// The first match wins, so a recycle or beginner group goes before the comeback flag. These three
// take their end from the gacha model; other series end with the draw itself.
DateTime EndOf(const GachaModel& gachaModel, const GachaSeriesModel& series, const GachaMstModel& draw) {
  if (GachaContext::IsRecycleBanner(series.Group())) return gachaModel.recycleGachaEndTime;
  if (GachaContext::IsBeginnerBanner(series.Group())) return gachaModel.beginnerGachaEndTime;
  if (series.isComebackGacha) return gachaModel.comebackGachaEndTime;
  return draw.EndTime();
}

}  // namespace

void GachaPeriodView::SetUI(const GachaModel& gachaModel, const GachaMstModel& one, const GachaMstModel& ten,
                            const Ptr<Varek::GachaSeriesModel>& series) {
  CheckPeriods(one, ten);
  gachaSeriesModel = series;
  SetTimeUI(gachaModel, *series, one);
  SetDetailUI(*series);
}

void GachaPeriodView::SetLoopUI(const GachaModel& gachaModel, const Ptr<Varek::GachaSeriesModel>& series) {
  gachaSeriesModel = series;
  gachaPeriodParts->GetObject().SetActive(false);
  // A player who is not a royal user sees neither text, since the period parts are already off.
  royalGachaPeriodText->GetObject().SetActive(gachaModel.isRoyalUser);
  royalGachaPeriodText->SetText(GachaDefine::RoyalGachaPeriodStr(
      LocalizeUtils::WriteDay(gachaModel.royalUserValidTime, GachaDefine::BannerTimeFormat)));
  SetDetailUI(*series);
}

void GachaPeriodView::SetTimeUI(const GachaModel& gachaModel, const Varek::GachaSeriesModel& series,
                                const GachaMstModel& one) {
  gachaPeriodParts->gachaPeriodTextBackgroundImage->SetSprite(SpriteSource::Find(
      gachaModel.isThirdAnniversary ? anniversaryGachaPeriodTextBackgroundSprite : gachaPeriodTextBackgroundSprite));
  gachaPeriodParts->gachaPeriodText->SetText(
      Format("{0}: {1}", LocalizationManager::LocalizeScript("期間"),
             DateUtil::CreateDaysLeftText(EndOf(gachaModel, series, one), false, "")));
  gachaPeriodParts->GetObject().SetActive(!series.IsAlwaysTicketGacha());
  royalGachaPeriodText->GetObject().SetActive(false);
}

void GachaPeriodView::SetDetailUI(const Varek::GachaSeriesModel& series) {
  // Without the optional detail button nothing is moved, and the parts keep the positions they
  // had.
  if (!gachaDetailParts) return;
  const bool hasDetails = !series.gachaSeriesMstModel->announceUrl.empty();
  gachaDetailParts->GetObject().SetActive(hasDetails);
  if (hasDetails) {
    // With the default values, an announcement puts the period text at 0 and the view at y -125;
    // without one the text goes to x -106.5 and the view to y -155.
    SetPeriodUI({}, detailButtonCasePeriodRateViewGroupVector, detailButtonCasePeriodViewGroupVector);
  } else {
    SetPeriodUI(noDetailButtonCaseGachaPeriodTextVector, noDetailButtonCasePeriodRateViewGroupVector,
                noDetailButtonCasePeriodViewGroupVector);
  }
}

// Positions are set outright, not added, so switching between the layouts again and again does not
// make the parts drift.
void GachaPeriodView::SetPeriodUI(Vector2 gachaPeriodTextLocalPosition, Vector2 transformLocalPosition,
                                  Vector2 gachaPeriodPartsLocalPosition) {
  gachaPeriodParts->gachaPeriodText->GetObject().GetTransform().SetAnchoredPosition(gachaPeriodTextLocalPosition);
  GetObject().GetTransform().SetAnchoredPosition(transformLocalPosition);
  gachaPeriodParts->GetObject().GetTransform().SetAnchoredPosition(gachaPeriodPartsLocalPosition);
  royalGachaPeriodText->GetObject().GetTransform().SetAnchoredPosition(gachaPeriodPartsLocalPosition);  // in its stead
}

}  // namespace Varek::View::Gacha
