// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/CardDetailTexts.h"

namespace Varek::View::MemberLibrary {

// The profile of a member.
class CardStatusParts : public CardDetail::MissingTextGuard {
 public:
  // The name is the last part of a path: the setter puts the folder of the card pictures before
  // it, so pass it without a folder.
  void SetCardDetailImage(Words cardDetailImageName);
  // Works like SetCardDetailImage, but with the folder of the avatars.
  void SetAvaterImage(Words avaterImageName);
  void SetCardNameValueJpText(Words name) { WriteName(*cardNameValueJpText, name); }
  void SetCardNameValueEnText(Words name) { WriteName(*cardNameValueEnText, name); }
  void SetKavriTeamNameValueText(Words name) { WriteName(*kavriTeamNameValueText, name); }
  void SetnickNameValueText(Words name) { WriteName(*nickNameValueText, name); }
  // From here to the period, each setter brings a message that names its own field, so a new field
  // needs a message of its own too.
  void SetBirthdayValueText(Words day) { Write(*birthdayValueText, day, "生年月日が存在しない"); }
  void SetBirthPlaceValueText(Words place) { Write(*birthPlaceValueText, place, "出身地が存在しない"); }
  void SetConstellationValueText(Words sign) { Write(*constellationValueText, sign, "星座が存在しない"); }
  void SetBloodTypeValueText(Words type) { Write(*bloodTypeValueText, type, "血液型が存在しない"); }
  void SetPeriodValueText(Words period) { Write(*periodValueText, period, "期生が存在しない"); }
  // A 0 leaves the count that was shown before.
  void SetAlbumButtonCountValue(int albumButtonCountValue);  // there is no album of 0 pictures

  void OnSelfIntroductionButton();
  void OnOtherButton();

 private:
  // The setters use these parts without a check, so all must be wired before the first call.
  WIRED(Image, cardDetailImage);
  WIRED(Image, avaterImage);
  WIRED(Text, cardNameValueJpText);
  WIRED(Text, cardNameValueEnText);
  WIRED(Text, kavriTeamNameValueText);
  WIRED(Text, nickNameValueText);
  WIRED(Text, birthdayValueText);
  WIRED(Text, birthPlaceValueText);
  WIRED(Text, constellationValueText);
  WIRED(Text, bloodTypeValueText);
  WIRED(Text, periodValueText);
  WIRED(Text, albumButtonCountValueText);
};

}  // namespace Varek::View::MemberLibrary
