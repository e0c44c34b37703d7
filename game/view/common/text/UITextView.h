#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextEffects.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Numbers in digits that are pictures.
class AbstractUITextView : public Component {
 protected:
  using Images = std::vector<Ref<Image>>;
  // Right-aligned, with leading zeros. The digits' pictures are those of the sample, from 0 to 9.
  static void setUITexTData(const Images& dataToNotify, const Images& sampleImage, int value, int maxValue);
};

class UITextView : public AbstractUITextView {
 public:
  void Notify(int value, int maxValue) { setUITexTData(imageNumber, FontContainer, value, maxValue); }

 protected:
  void OnCreate() override;

 private:
  WIRED_LIST(Image, imageNumber, 3);
  WIRED_LIST(Image, FontContainer, 10);  // never seen
};

// The quiet look of a tab that is not chosen, whatever an animation has left of it.
class TabMenuOffButtonView : public Component {
 protected:
  void OnEnable() override;

 private:
  WIRED(Image, imageTab);
  WIRED(Shadow, textShadow);
};

}  // namespace Varek::View::Common
