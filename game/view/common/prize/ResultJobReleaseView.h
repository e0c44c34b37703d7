#pragma once
#include "engine/ui/Text.h"
#include "game/data/gacha/GachaDrawRecords.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/character/CharacterSpineLParts.h"
#include "game/view/common/button/EventButtons.h"

namespace Varek::View::Common {

// "A job is yours now", over the whole screen, with the job's large art. It is hidden until its screen activates it.
// OK reaches the screen as IJobReleaseEventHandler, and with a drawn card as IGachaJobReleaseEventHandler.
class ResultJobReleaseView : public Component {
 public:
  using CharacterModelPtr = Ptr<Model::Character::CharacterModel>;

  static std::string descriptionTextStr();
  // Shows a copy in front of the popups, as far as the screen reaches. It waits until somebody destroys it.
  static Ref<ResultJobReleaseView> Open(const Ref<ResultJobReleaseView>& original, SceneObject& popupParts,
                                        CharacterModelPtr characterModel);

  void SetUI(const Model::Card::CardMstModel& card, CharacterModelPtr characterModel, const std::string& layer = {});
  void ShowJobReleaseResult(const Model::Card::CardMstModel& card, CharacterModelPtr characterModel,
                            const Data::Gacha::GachaDetailLogRecord& record);
  void SetGachaDetailLogRecord(const Data::Gacha::GachaDetailLogRecord& record) { gachaRecord = record; }
  void SetSortingLayerAndOrder(const std::string& sortingLayerName, int orderInLayer);
  void SetBackgroundImageScaleForStepupGachaBonus();

  const Model::Card::CardMstModel& CardMstModel() const { return cardMstModel; }
  const Data::Gacha::GachaDetailLogRecord& GachaRecord() const { return gachaRecord.value(); }

 private:
  WIRED(SceneObject, backgroundSpriteTransform);
  WIRED(SceneObject, rays);
  WIRED(Character::CharacterSpineLParts, characterSpineL);
  WIRED(Text, descriptionText);
  WIRED(JobReleaseConfirmButton, okButton);
  AUTHORED(std::string, spineUILayer, "PopupUI");
  AUTHORED(Vector2, backgroundSpriteLocalScale, 4000, 4000);
  Model::Card::CardMstModel cardMstModel;
  std::optional<Data::Gacha::GachaDetailLogRecord> gachaRecord;

  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  Routine AllowOkLater();
};

}  // namespace Varek::View::Common
