// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardStatusParts.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::MemberLibrary {

// Fills the pictures and the album count of a member's profile. Each setter checks its value
// first: a missing name or a count of 0 is logged, and the picture or text from before stays. The
// two button handlers only log the press.
void CardStatusParts::SetCardDetailImage(Words cardDetailImageName) {
  if (!cardDetailImageName) return Log::Error("画像が存在しない");
  cardDetailImage->SetSprite(SpriteSource::Find("Image/Varek/Card/" + *cardDetailImageName));
}

void CardStatusParts::SetAvaterImage(Words avaterImageName) {
  if (!avaterImageName) return Log::Error("アバター画像が存在しない");
  avaterImage->SetSprite(SpriteSource::Find("Image/Varek/Avater/" + *avaterImageName));
}

void CardStatusParts::SetAlbumButtonCountValue(int albumButtonCountValue) {
  if (albumButtonCountValue == 0) return Log::Error("画像が存在しない");
  // Only the counter word is localized, and it always follows the number, as in "12枚".
  albumButtonCountValueText->SetText(std::to_string(albumButtonCountValue) + LocalizationManager::LocalizeScript("枚"));
}

void CardStatusParts::OnSelfIntroductionButton() { Log::Debug("OnSelfIntroductionButton()"); }

void CardStatusParts::OnOtherButton() { Log::Debug("OnOtherButton()"); }

}  // namespace Varek::View::MemberLibrary
