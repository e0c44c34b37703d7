// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/PresentPieces.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::PresentBox {

// Fills small pieces of the present box: a history row, a present's picture and count, a pager and
// a popup about full storage. The setters of the row and the picture check their values before
// they touch a widget, so a refused call leaves the old contents whole. The pager keeps its page
// and maximum itself, and its arrows go through SetPager again to redraw them.
static void Refuse() { Log::Error("値が存在しない"); }

void PresentHistoryLogList::SetPresentNameTextView(const std::string& name, const std::string& detail,
                                                   int truncateDateType, DateTime truncateDateTime) {
  if (name.empty() || detail.empty() || truncateDateType < 0) return Refuse();
  presentNameValueText->SetText(name);
  presentDetailValueText->SetText(detail);
  truncateDateValueText->SetText(
      truncateDateTime.ToString(fmt::format("{} {}", DateUtil::FullDateFormat, DateUtil::TimeFormat)));
  // Each text is switched by its own type, so another type, such as 2, hides both.
  truncateDateValueText->GetObject().SetActive(truncateDateType == 0);
  notTruncateDateText->GetObject().SetActive(truncateDateType == 1);
}

void PresentImageParts::SetPresentImage(int imageType, const std::string& cardImageString,
                                        const std::string& itemImageNameString) {
  // Both names are required whatever the type is, because both sprites are set below, even that of
  // the hidden picture.
  if (cardImageString.empty() || itemImageNameString.empty()) return Log::Error("画像が存在しない");
  card->GetObject().SetActive(imageType == 0);
  itemBackGround->GetObject().SetActive(imageType == 1);
  itemImage->GetObject().SetActive(imageType == 1);
  card->SetSprite(SpriteSource::Find("Image/Varek/Dummy/Card/" + cardImageString));
  itemImage->SetSprite(SpriteSource::Find("Image/Varek/Dummy/Item/" + itemImageNameString));
}

void PresentImageParts::SetCountValueText(int countValueNum) {
  if (countValueNum < 1) return Refuse();
  countValueText->SetText(std::to_string(countValueNum));
}

void PresentImageParts::SetPresentImageItemView() {
  SetPresentImage(1, "CardDummy001Image", "ItemDummy002Image");
  SetCountValueText(99);
}

void PresentlistPager::OnCreate() {
  pagerPrevArrowButton->onClick.Add({this, &PresentlistPager::OnSetPagerPrevArrowButton});
  pagerNextArrowButton->onClick.Add({this, &PresentlistPager::OnSetPagerNextArrowButton});
  // Shows 5/5 until SetPager is given real numbers.
  Initialize();
}

void PresentlistPager::SetPager(int setPagerNum, int setPagerMaxNum) {
  // Stores the numbers as they come. The limits from 1 to the maximum are kept by the arrow
  // handlers, not here.
  pagerNum = setPagerNum;
  pagerMaxNum = setPagerMaxNum;
  pagerCountValueText->SetText(fmt::format("{}/{}", pagerNum, pagerMaxNum));
}

PREFAB("Popup/PresentBox/StorageMaxWarningPopup", StorageMaxWarningPopupView);

std::string StorageMaxWarningPopupView::maxfailureMessageStr() {
  return LocalizationManager::LocalizeScript("倉庫の所持数が上限に達しています。\n所持枠を拡張しますか？");
}

bool StorageMaxWarningPopupView::SetData(const BaseInitialData& data) {
  strageMaxWarningText->SetText(maxfailureMessageStr());
  AskToExpand(true, true);
  // The data decides the result alone; the text has been set by then in either case.
  return static_cast<bool>(data);
}

}  // namespace Varek::View::PresentBox
