/*
 * Fills the rows for presents that wait in the box, that can be picked for storage, or that were
 * received. For the first two, PresentRow::Show writes the common parts and works out the time
 * left, while the subclasses supply the wording. History rows are filled separately, from the time
 * of receipt.
 */
#include "game/view/present_box/PresentBoxView.h"

#include "common/util/DateUtil.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::PresentBox {

void PresentRow::Show(const Ptr<PresentBoxDataModel>& model, const ObjectPartView::SpecialEffects& specialEffects) {
  // Stored first, because DeadlineText and the lines below read the present from this field.
  present = model;
  presentNameValueText->SetText(ObjectModel::GetObjectName(present->ObjectType(), present->ObjectId()));
  presentDetailValueText->SetText(present->LocalizedComment());
  dateTimeText->SetText(DeadlineText());
  objectPartView->SetData(present->ObjectType(), present->ObjectId(), present->Num());
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M, true, specialEffects);
}

// A present may run out while its page is open.
std::string PresentRow::DeadlineText() const {
  constexpr int minute = DateUtil::OneMinute, hour = DateUtil::OneHour, day = hour * DateUtil::HoursPerDay;
  if (!present->HasDeadline()) return NoDeadlineText();
  // A deadline already past counts as 0 seconds, so the row says 0 minutes and not a negative
  // number.
  const int seconds = std::max(DateUtil::GetRemainingSecondsLeft(present->TruncateDate()), 0);
  const auto in = [&](Unit unit, int length) {
    return TimeLeftText(fmt::format("<color=#B42F00>{}</color>", seconds / length), unit);
  };
  // Exactly one hour is no longer below the limit, so it reads as 1 hour, not 60 minutes.
  if (seconds < hour) return in(Unit::Minutes, minute);
  return seconds < day ? in(Unit::Hours, hour) : in(Unit::Days, day);
}

std::string PresentBoxView::TimeLeftText(const std::string& number, Unit unit) const {
  // Indexed by Unit, so the keys must stay in the order minutes, hours, days. Each text takes the
  // number as its argument.
  constexpr TextKey byUnit[] = {{21130}, {21129}, {21128}};
  return byUnit[static_cast<int>(unit)](number);
}

std::string PresentBoxView::NoDeadlineText() const { return LocalizationManager::Localize(20166, "期限なし"); }

std::string PresentStorageView::TimeLeftText(const std::string& number, Unit unit) const {
  // Follows the order of Unit as well. Here the number stands between two separately translated
  // pieces.
  constexpr int byUnit[] = {19820, 21134, 19512};  // by number, since the word for "day" also means Sunday
  return LocalizationManager::LocalizeScript("のこり") + number +
         LocalizationManager::Localize(byUnit[static_cast<int>(unit)]);
}

std::string PresentStorageView::NoDeadlineText() const { return LocalizationManager::LocalizeScript("期限なし"); }

CardType PresentStorageView::CardType() const {
  return ObjectModel::GetCardType(present->ObjectType(), present->ObjectId());
}

void PresentStorageView::ShowSelectedNumber(int deckSelectCountValueNum) {
  // A row without the selection image shows no number either, so the text is left alone.
  if (!effectIconSelectImage) return;
  effectIconSelectImage->GetObject().SetActive(true);
  deckSelectCountValueText->SetText(std::to_string(deckSelectCountValueNum));
}

void PresentStorageView::HideSelectedNumber() {
  if (!effectIconSelectImage) return;
  effectIconSelectImage->GetObject().SetActive(false);
  // Cleared as well, so that no old number remains in the text.
  deckSelectCountValueText->SetText("");
}

void PresentStorageView::SetDisableImage(bool isDisable) {
  // Image and button change together or not at all: if the scene lacks one, the other keeps its
  // state.
  if (!disableImage || !button) return;
  disableImage->GetObject().SetActive(isDisable);
  button->SetInteractable(!isDisable);
}

// Who plays in Japanese is told Japan's time.
void PresentHistoryView::SetUI(const PresentBoxDataModel& present) {
  const LanguageType language = LocalizationManager::Language();
  // Japanese takes the time straight from the record; other languages take what ReceivedTime
  // gives.
  const DateTime time = language == LanguageType::JP ? present.Record().receivedTime : present.ReceivedTime();
  presentHistoryTitleText->SetText(Format(titleStr,
                                          ObjectModel::GetObjectName(present.ObjectType(), present.ObjectId()),
                                          ToStringExtand::ToStringWithComma(present.Num())));
  presentHistoryDescriptionText->SetText(present.LocalizedComment());
  // The date's format follows the language, while the time's format is the same for all languages.
  presentHistoryReceiveDateText->SetText(
      time.ToString(DateUtil::GetFullDateFormat(language) + " " + DateUtil::TimeFormat));
}

}  // namespace Varek::View::PresentBox
