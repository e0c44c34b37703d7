/*
 * Defines the view's methods as calls to the local NotYet, which passes one text to PENDING. The
 * two routines end straight after that call, and neither they nor the plain methods keep what they
 * are given.
 */
#include "game/manager/gvg_battle/GvgRecoverySpPlayView.h"

#include "game/view/character/CharacterActionView.h"

namespace Varek::Manager::GvgBattle {

namespace {

void NotYet() { PENDING("hunts for SP in a guild battle"); }

}  // namespace

GvgRecoverySpPlayView::GvgRecoverySpPlayView() = default;
GvgRecoverySpPlayView::~GvgRecoverySpPlayView() = default;

Routine GvgRecoverySpPlayView::InitAsync(Ref<GvgBattlePlayManager> playManager,
                                         Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData,
                                         Ref<EffectManager> effectManager,
                                         Ref<View::Character::CharacterActionView> playerCharacter) {
  NotYet();
  co_return;
}
Routine GvgRecoverySpPlayView::ChangeCharacter(Ptr<Model::Character::CharacterModel> characterModel,
                                               Ptr<Model::Card::CardModel> cardModel) {
  NotYet();
  co_return;
}
void GvgRecoverySpPlayView::OpenSpRecovery() { NotYet(); }
void GvgRecoverySpPlayView::CloseSpRecovery(bool isEnd) { NotYet(); }
void GvgRecoverySpPlayView::AddSpValue(int val) { NotYet(); }
void GvgRecoverySpPlayView::updateWaveData(const Data::GvgBattle::GvgBattleSpRecoveryWaveData& data) { NotYet(); }
// This getter alone does not go through NotYet: it quietly gives an empty Ref, before and after
// InitAsync alike, so callers must test the result before they use it.
Ref<View::Character::SpineAvatar> GvgRecoverySpPlayView::CreatedSpineAvatar() const { return {}; }

}  // namespace Varek::Manager::GvgBattle
