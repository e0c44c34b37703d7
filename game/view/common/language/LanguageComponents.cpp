/*
 * Fits words and falling letters to the player's language, which both components read once on
 * creation, so a later change of language does not reach an object that already exists.
 */
#include "game/view/common/language/LanguageComponents.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Common {

void ImageGroup::OnCreate() {
  const LanguageType language = activeLanguage;
  isActive = language == LanguageType::Unknown || language == LocalizationManager::Language();
  originColor = MyText->Color();
  // Hidden by alpha alone; OnUpdate skips an inactive group, so nothing in this class brings the
  // words back.
  if (!isActive) MyText->SetColor({0, 0, 0, 0});
}

void ImageGroup::OnUpdate() {
  // Takes only the alpha of the picture: at 0.5 the words are half transparent in their own
  // colour.
  if (isActive) MyText->SetColor({originColor.r, originColor.g, originColor.b, targetImage->Color().a});
}

void PullDownTextController::OnCreate() {
  switch (LocalizationManager::Language()) {
    case LanguageType::DE: curTextParticle = pullDown_de; break;
    case LanguageType::ES: curTextParticle = pullDown_es; break;
    case LanguageType::FR: curTextParticle = pullDown_fr; break;
    default: curTextParticle = pullDown;
  }
  for (Particles* each : {pullDown.Get(), pullDown_de.Get(), pullDown_es.Get(), pullDown_fr.Get()})
    each->GetObject().SetActive(each == curTextParticle.Get());
  for (const auto& particles : curTextParticle->GetObject().GetComponentsInChildren<Particles>(true)) particles->Play();
}

}  // namespace Varek::View::Common
