// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/deck/DeckModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/deck/DeckButtons.h"

namespace Varek::View::Deck {

// The head of the screen "DeckSetConfirm": the deck's job, and the mark of the main set or the button that makes it
// one.
class DeckSetConfirmParts : public Component {
 public:
  void Initialize(const Ptr<DeckModel>& deck);
  void SetDeckGvgUsedIcon(bool isGvg);
  void SetJobLevelValueText(int level);
  void SetJobNameText(const std::string& name) { jobNameValueText->SetText(name); }
  void SetJobFavoriteWeponTypeIconImage(const std::string& imageName);
  void SetJobImage(const std::string& imageName);

 private:
  WIRED(Image, jobImage);
  WIRED(Image, jobFavoriteWeponTypeIconImage);
  WIRED(Text, jobNameValueText);
  WIRED(Text, jobLevelValueText);
  WIRED(SceneObject, deckGvgUsedIcon);
  WIRED(DeckGvgSetButton, deckSetButton);
  PictureLoad jobLoad;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckSetConfirmParts;
}
