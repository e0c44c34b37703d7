#pragma once
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/view/common/BattleBackgroundSpriteView.h"

namespace Varek::DataAsset {
class GvgBattleResourceData;
}
namespace Varek::Model::Card {
class CardModel;
}
namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Data::GvgBattle {
struct GvgBattleSpRecoveryWaveData;
}
namespace Varek::View::Character {
class CharacterActionView;
class SpineAvatar;
}  // namespace Varek::View::Character

namespace Varek::Manager::GvgBattle {

class EffectManager;
class GvgBattlePlayManager;

// The hunt for SP, which covers the stage of a guild battle: the player's character strikes waves of small enemies.
class GvgRecoverySpPlayView : public Component {
 public:
  GvgRecoverySpPlayView();
  ~GvgRecoverySpPlayView() override;

  // Once in a battle, for a player who has a place on the stage.
  Routine InitAsync(Ref<GvgBattlePlayManager> playManager, Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData,
                    Ref<EffectManager> effectManager, Ref<View::Character::CharacterActionView> playerCharacter);
  Routine ChangeCharacter(Ptr<Model::Character::CharacterModel> characterModel, Ptr<Model::Card::CardModel> cardModel);

  void OpenSpRecovery();
  void CloseSpRecovery(bool isEnd);
  void AddSpValue(int val);
  void updateWaveData(const Data::GvgBattle::GvgBattleSpRecoveryWaveData& data);

  Ref<View::Character::SpineAvatar> CreatedSpineAvatar() const;  // none before InitAsync

  WIRED(View::Common::BattleBackgroundSpriteView, backgroundGroup);
};

}  // namespace Varek::Manager::GvgBattle
