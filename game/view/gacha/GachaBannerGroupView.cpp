/*
 * Writes the time line of a banner and assembles a list entry from banner, time line and
 * separator. Each part is kept, moved below the group's object and switched on. Adding a time line
 * or a separator also adjusts the layout, which depends on whether the entry shows a time.
 */
#include "game/view/gacha/GachaBannerGroupView.h"

#include "common/util/DateUtil.h"
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Gacha {

namespace {

std::string DaysLeft(DateTime end) { return DateUtil::CreateDaysLeftText(end, true, "#DE8262"); }

}  // namespace

void GachaBannerTimeView::SetUI(const GachaMstModel& gachaMstModel) { SetUI({}, gachaMstModel.EndTime()); }
// The start is ignored, which is why the overload above can pass a blank one.
void GachaBannerTimeView::SetUI(DateTime, DateTime endTime) {
  timeText->SetText(LocalizationManager::LocalizeScript("開催期間：") + DaysLeft(endTime));
}
void GachaBannerTimeView::SetRoyalUI(DateTime endTime) {
  timeText->SetText(Format(LocalizationManager::LocalizeScript("ロイヤルユーザー効果： {0}"), DaysLeft(endTime)));
}

void GachaBannerLineSeparatorView::SetImageYPos(float y) {
  lineSeparatorImage->GetObject().GetTransform().SetAnchoredPosition({0, y});
}

// Needs a banner, as it is dereferenced at once; a time line or separator may be none.
void GachaBannerGroupView::AddBannerView(const Ref<Gacha::GachaBannerView>& banner) {
  gachaBannerView = banner;
  SetContent(&banner->GetObject());
}

void GachaBannerGroupView::AddBannerTimeView(const Ref<SceneObject>& timeView) {
  gachaBannerTimeView = timeView;
  SetContent(timeView.Get());
  SetUI();
}

void GachaBannerGroupView::AddLineSeparatorView(const Ref<Gacha::GachaBannerLineSeparatorView>& separator) {
  gachaBannerLineSeparatorView = separator;
  SetContent(separator ? &separator->GetObject() : nullptr);
  SetUI();
}

void GachaBannerGroupView::SetContents(const Ref<Gacha::GachaBannerView>& banner, const Ref<SceneObject>& timeView) {
  AddBannerView(banner);
  AddBannerTimeView(timeView);
}

void GachaBannerGroupView::SetContent(SceneObject* content) {
  if (!content) return;
  content->SetParent(&GetObject(), false);
  content->SetActive(true);
}

// Runs after either part is added, so time line and separator may come in any order. An entry with
// a GachaBannerNoTimeView gets a height of 168 and its line at 1. Otherwise, even with no time
// line at all, the line goes to -1 and the height stays as it was.
void GachaBannerGroupView::SetUI() {
  const bool hasNoTime = gachaBannerTimeView && gachaBannerTimeView->GetComponent<GachaBannerNoTimeView>();
  Transform& place = GetObject().GetTransform();
  if (hasNoTime) place.SetSize({place.Size().x, noBannerTimePreferredHeight});
  SetLineSeparatorViewYPos(hasNoTime ? noBannerTimeSeparatorLineYPos : bannerTimeSeparatorLineYPos);
}

void GachaBannerGroupView::SetLineSeparatorViewYPos(float yPos) {
  if (gachaBannerLineSeparatorView) gachaBannerLineSeparatorView->SetImageYPos(yPos);
}

}  // namespace Varek::View::Gacha
