/*
 * Declares a tile that stands for one character and the list that copies it from a template. A
 * click or press on the tile hands its character to the event handler, while the list passes marks
 * on to the tile with the matching master id. A mark stays until the list is initialized again.
 */
#pragma once
#include "game/view/deck/job/JobParts.h"

namespace Varek::View::Deck {

// The tile of a character as whom a deck's job may appear.
class MultipleJobParts : public BaseButton<ICharacterPartsClickEventHandler, ICharacterPartsPressEventHandler> {
 public:
  void Initialize(Ptr<CharacterModel> character);
  // 0 when the tile has no character.
  int CharacterMstId() const { return characterModel ? characterModel->CharacterMstId() : 0; }
  void SetImage();
  void SetEnable() { SetUsable(true); }
  void SetDisable() { SetUsable(false); }
  void SetBaseJob();
  // Changes only the icon; the list calls SetDisable as well for a chosen character.
  void SetMultipleSelectedIcon() { Card::ShowPart(multipleSelectedIconImage, true); }

 protected:
  void ExecuteClick(ICharacterPartsClickEventHandler& controller) override {
    controller.OnClickCharacter(characterModel);
  }
  void ExecutePress(ICharacterPartsPressEventHandler& controller) override {
    controller.OnPressCharacter(characterModel);
  }

 private:
  void SetUsable(bool isUsable);

  WIRED(Image, jobImage);
  WIRED(Image, baseJobFrameImage);
  WIRED(Image, baseJobIconImage);
  WIRED(Image, multipleSelectedIconImage);
  Ptr<CharacterModel> characterModel;
  // Kept as a member so that SetImage can stop the load it started earlier.
  PictureLoad iconLoad;
};

// The marks do nothing for a character who isn't listed.
class MultipleJobPartsList : public Component {
 public:
  void Initialize(const CharacterModels& characters);
  void SetBaseJobParts(int characterMstId);
  void SetMultipleSelected(int characterMstId);

 private:
  Ref<MultipleJobParts> TileOf(int characterMstId) const;

  WIRED_TEMPLATE(MultipleJobParts, jobPartsTemplate);
  std::vector<Ref<MultipleJobParts>> jobPartsList;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::MultipleJobPartsList;
}
