#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/face_divination/FacePicture.h"
#include "game/view/face_divination/FaceDivinationButtons.h"

namespace Varek::View::FaceDivination {

// What was read in a face, and the way to tell others.
class FaceDivinationResultParts : public Component {
 public:
  static constexpr int resultNum = 4;

  void SetPhotoImage(const Model::FaceDivination::FacePicture& picture);
  // The score and three words.
  void SetResultTextList(const std::vector<std::string>& results);
  void ChangeTweetedText();  // the reward has been claimed

  void Show() { GetObject().SetActive(true); }
  // Unveils the picture, and then one result after the other.
  Routine Play();

 protected:
  void OnCreate() override;

 private:
  WIRED(RawImage, photoImage);
  WIRED(Text, pointText);
  WIRED_LIST(Text, headerTextList, resultNum);
  WIRED_LIST(Text, resultTextList, resultNum);
  WIRED(FaceDivinationTweetButton, tweetButton);
  WIRED(Text, infoText);
  WIRED(Image, resultPartsMask);
};

}  // namespace Varek::View::FaceDivination
