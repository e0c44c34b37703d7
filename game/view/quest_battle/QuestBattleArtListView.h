/*
 * Adapts the common list of battle arts to quest battles. It provides the two data sources the
 * base class asks for and the type of button for its entries.
 */
#pragma once
#include "game/view/common/battle/BattleArtList.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::View::QuestBattle {

// The handler's method is a template argument, so the class needs no body of its own.
class QuestBattleShowConfirmArtButton
    : public Common::ConfirmArtButton<&IQuestBattleUiEventHandler::OnClickShowArtDetail> {};

class QuestBattleArtListView : public Common::BattleArtList<QuestBattleShowConfirmArtButton> {
 public:
  // Gives out the scene object and not the image, so the caller can handle the block as a whole.
  SceneObject& ArtBlock() const { return artBlock->GetObject(); }

 private:
  WIRED(Image, artBlock);

  void Fetch(OnArts onArts) override;
  // Returns a list of its own, which the caller may keep or change without touching the
  // repository's.
  std::vector<Art> Arts() const override;
};

}  // namespace Varek::View::QuestBattle
