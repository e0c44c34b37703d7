/*
 * Sends a typed coupon code to the server and puts the outcome in place of the entry. OnCreate
 * prepares the entry, the input button starts the request, and both a result and an error end in
 * ShowMessage. Nothing here leads back from the message to the entry.
 */
#include "game/view/option/CouponInputPopupView.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/global/language/TextKey.h"
#include "game/net/coupon/CouponApi.h"

namespace Quarn {

PREFAB("Prefab/Varek/CommonPopup/CouponInputPopup", CouponInputPopupView);

namespace {

// Compared with the size of a std::string, which counts bytes: two characters of three bytes each
// make 6 and pass.
constexpr size_t shortestCoupon = 5;

std::string TextOf(int resultCode) {
  constexpr TextKey done{23268}, checking{23261}, error{23262}, alreadyUsed{23265}, wrong{23266}, notNow{23267},
      tooOften{50624};
  using enum CouponResultCode;
  // Several codes share one text, since the player only learns the kind of outcome. The exact code
  // is added by ShowMessage.
  switch (static_cast<CouponResultCode>(resultCode)) {
    case USE_DONE: return done();
    case INVALID_NUMBER:
    case INVALID_COUPON: return wrong();
    case CHECKING_COUPON:
    case CHECKING_SYSTEM: return checking();
    case ALREADY_USED:
    case USED_COUPON:
    case END_USE_COUNT:
    case OVER_COUPON_GROUP: return alreadyUsed();
    case OVER_USE_COUNT: return tooOften();
    case INVALID_USE_DATE: return notNow();
    default:
      // -1 has no case above, so it is compared as a plain number and reads like a check that is
      // still going on.
      if (resultCode == -1) return checking();
      return fmt::format("{} : {}", error(), resultCode);
  }
}

}  // namespace

void CouponInputPopupView::OnCreate() {
  messageText->GetObject().SetActive(false);
  okButton->GetObject().SetActive(false);
  // The handler below runs only when the text changes, so the button has to start disabled by
  // hand.
  inputButton->SetInteractable(false);
  inputButton->onClick.Add({this, &CouponInputPopupView::OnClick_InputButton});
  couponInputField->onValueChanged.Add(
      [this](const std::string& coupon) { inputButton->SetInteractable(coupon.size() >= shortestCoupon); });
}

void CouponInputPopupView::OnClick_InputButton() {
  // Only the first error is shown, so the error callback needs a list with at least one entry.
  CouponApi::Use(couponInputField->GetText(),
                 Guarded(this, [this](const CouponInputRes& answer) { ShowResult(answer); }),
                 Guarded(this, [this](const auto& errors) { ShowError(errors.at(0)); }));
}

void CouponInputPopupView::ShowResult(const CouponInputRes& answer) {
  const int code = answer.resultCode;
  // Whatever isn't USE_DONE is logged as an error, even the codes that only tell the player to
  // wait.
  if (code != static_cast<int>(CouponResultCode::USE_DONE)) Log::Error("쿠폰 사용 오류 발생 : {}", code);
  ShowMessage(TextOf(code), code);
}

void CouponInputPopupView::ShowError(const BriscResError& error) {
  Log::Error("쿠폰 사용 오류 발생 : {}({})", error.reason, error.code);
  ShowMessage(fmt::format("{} : {}", error.reason, error.code), error.code);
}

void CouponInputPopupView::ShowMessage(const std::string& message, int resultCode) {
  messageText->SetText(fmt::format("{}({})", message, resultCode));
  // The cancel button goes along with the entry, which leaves okButton as the only one of the
  // popup's wired buttons.
  for (SceneObject* entry : {&descriptionText->GetObject(), &couponInputField->GetObject(), &cancelButton->GetObject(),
                             &inputButton->GetObject()})
    entry->SetActive(false);
  messageText->GetObject().SetActive(true);
  okButton->GetObject().SetActive(true);
}

}  // namespace Quarn
