/*
 * Fits the links and buttons of the tips menu to the player when the screen starts. The language
 * chooses the social page and goes into the privacy link, while the country and the content
 * blocker decide which buttons are shown.
 */
#include "game/controller/tips/TipsController.h"

#include "framework/config/Deployment.h"
#include "game/config/AppUrl.h"
#include "game/config/DeliveryCountryConfig.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Controller::Tips {

SCENE("Tips", TipsController);

void TipsController::OnStart() {
  const LanguageType language = LocalizationManager::Language();
  const auto& pages = Korvo::Deployment::Current();
  // Korean has an account page of its own; the other languages share one.
  menuButtonView->twitterButton->SetUrl(language == LanguageType::KR ? pages.socialAccountPageKr
                                                                     : pages.socialAccountPage);
  menuButtonView->legalDocumentButton->onClick.Add({this, &TipsController::OnLegalDocumentButtonClick});
  // Shown for delivery countries in the EU and hidden elsewhere.
  menuButtonView->tradingAndPaymentDocumentButton->GetObject().SetActive(Config::DeliveryCountryConfig::IsEU());
  SetPersonalInfomationUrl(static_cast<int>(language));
  AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolTips);
  menuButtonView->messageAgreementButtonParts->GetObject().SetActive(
      ContentsBlocker::Instance().IsContentAvailable("ChatMessageAgreement"));
}

void TipsController::SetPersonalInfomationUrl(int type) {
  menuButtonView->personalInformationButton->SetUrl(GetPersonalInnformationUrl(type));
}

std::string TipsController::GetPersonalInnformationUrl(int type) {
  const std::string page = Config::AppUrl::GetWebUrl(privatePolicyUrl);
  // A type of 2 gives the page followed by "?languageType=2", and a negative one gives the bare
  // page. The page's address mustn't carry a query of its own, as the parameter is joined with a
  // question mark.
  return type < 0 ? page : fmt::format("{}?languageType={}", page, type);
}

}  // namespace Varek::Controller::Tips
