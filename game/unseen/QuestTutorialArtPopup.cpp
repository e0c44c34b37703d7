// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/QuestTutorialArtPopup.h"

namespace Varek::View::QuestBattle {

// Fills the question before an art and settles which buttons answer it. Data of another type is
// refused before anything changes; otherwise ShowArt tells whether the art is available, which
// decides between the prepare and cancel pair and the lone close button.
bool QuestTutorialConfirmArtPopupView::SetData(const BaseInitialData& data) {
  const auto* asked = data.As<QuestTutorialConfirmArtPopupParam>();
  if (!asked) return false;
  const auto art = Model::Art::ArtMstModelRepository::GetByArtId(asked->artMstId);
  // The three flags depend on isUsed: when it is false they are all false, whatever isPlaying and
  // userAlreadyUsedArt say.
  const bool isAvailable = ShowArt(art, art->leadTime,
                                   {.isOwnSummoned = asked->isUsed && asked->userAlreadyUsedArt,
                                    .isNowOnSummon = asked->isUsed && asked->isPlaying,
                                    .isSameKindSummoned = asked->isUsed,
                                    .currentSp = asked->currentSp});
  prepareButtonGroup->GetObject().SetActive(isAvailable);
  CloseButton->GetObject().SetActive(!isAvailable);
  prepareButtonGroup->prepareButton->artMstId = asked->artMstId;
  prepareButtonGroup->prepareButton->cardMstId = asked->cardMstId;
  // The hidden buttons are included, so this need not follow the choice made above.
  CloseWith({prepareButtonGroup->prepareButton, prepareButtonGroup->cancelButton, CloseButton});
  return true;
}

}  // namespace Varek::View::QuestBattle
