/*
 * Dresses an animated body for a job: it chooses rig and motions, loads sheet, weapon and spirit,
 * and shows the figure when it is ready. Initialize does at once what needs no load; Dress does
 * the rest when the sheet comes, and then sets isSetuped. Request numbers keep late answers to an
 * older call from changing the figure. Without a card the figure stands outside battle, and stays
 * hidden until sheet, spirit and idle state are there.
 */
#include "game/view/character/SpineAvatar.h"

#include "common/core/ObjectExtension.h"
#include "engine/core/Random.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/card/CardModel.h"
#include "game/util/Awaited.h"
#include "game/view/common/figure/FigureLayers.h"
#include "game/view/common/figure/SpiritController.h"

namespace Varek::View::Character {

ANIMATION_EVENT(SpineAvatar, EyeOpen);
ANIMATION_EVENT(SpineAvatar, EyeDamage);
ANIMATION_EVENT(SpineAvatar, PlayLineNoise);
ANIMATION_EVENT(SpineAvatar, StopLineNoise);

namespace {

using Data::Mst::MotionType;
using Data::Mst::ShaderType;
using Data::Mst::SpineAvatarType;

constexpr size_t bodyPage = 0, weaponPage = 1, secondWeaponPage = 2;
constexpr const char *leftHand = "2.WeaponL", *rightHand = "3.WeaponR", *beforeBody = "2.WeaponF";
constexpr std::array hairSlots{"1.Hair_Twin", "1.Hair_Twin2", "1.Hair_Twin3", "1.Hair_Twin4", "1.Hair_Twin5"};
constexpr const char *avatarShader = "Spine/Job", *weaponShader = "Spine/Weapon", *lineNoise = "_LINENOISE";
constexpr const char *idleOutsideBattle = "OutBattleIdle", *standBySheet = "figure-standby-job";
constexpr float weaponFadeStep = 0.3f, weaponFadeInterval = 0.1f, spiritScaleOnScreens = 1.3f;

// None for a weapon that doesn't shine.
MaterialPtr GlowOf(CardShaderType type) {
  constexpr std::array keywords{"_GROWWEAPON", "_WEAPON_OUTLINE_RIM", "_WEAPON_GLOW_LL1", "_WEAPON_GLOW_LL2"};
  // Type 1 gives the first keyword. Type 0 wraps round to a huge index, and so fails the range
  // check together with the types past the fourth.
  const size_t index = static_cast<size_t>(type) - 1;
  if (index >= keywords.size()) return nullptr;
  const auto glow = Material::Of(weaponShader);
  glow->SetKeyword(keywords[index], true);
  return glow;
}

}  // namespace

void SpineAvatar::Initialize(Job job, Weapon card, Vector2 scale, Callback<Ref<Engine::Animator>> callback,
                             bool deletion, bool spiritOn, Job currentCharacterModel) {
  // Needs a job; ReInitialize is the way in that accepts null. The helpers below read these
  // fields, so they are filled first.
  motion = job->Motion();
  characterModel = job;
  cardModel = std::move(card);
  baseScale = scale;
  UseRigOfBody();
  UseMotionsOf(cardModel ? cardModel->WeaponType() : noneType);
  material = Material::Of(avatarShader);
  skeletonAnimator->SetMaterial(material);
  // Empties the hands until Dress gives them the card, and stops a weapon load left over from
  // before. It needs the new material, on which it also sets the body's glow. The alpha then
  // undoes an earlier fade.
  SetWeapon(nullptr);
  SetWeaponAlpha(1);

  revealing.Stop();
  // If the last set-up left the mesh hidden until its idle state, and now there is a card, the
  // stopped task can't show it any more, so it is shown here.
  if (std::exchange(isWaitingForIdle, !cardModel) && cardModel) ShowAvatarMesh(true);
  if (isWaitingForIdle) {
    ShowAvatarMesh(false);
    // For an inactive object OnEnable starts the task later.
    if (GetObject().IsActive()) revealing = StartTask(ChangeOutBattleAnimation());
  }
  animator->SetBool(idleOutsideBattle, !cardModel);

  CheckDispSpirit(spiritOn);
  // Both the load and the time limit get a copy of this function. They share isFirst, so the
  // callback comes once, even for a request that is out of date by then; the request number
  // decides just whether the sheet is put on.
  const auto dress = [=, this, request = ++sheetRequest,
                      isFirst = std::make_shared<bool>(true)](const TexturePtr& sheet) {
    if (request == sheetRequest) Dress(sheet, currentCharacterModel);
    if (std::exchange(*isFirst, false) && callback) callback(animator);
  };
  const TaskHandle load = KorvoCoroutine::Process(CharacterAssetLoader::LoadCharacterSpineAtlasTexuture(job, deletion),
                                                  Guarded(this, dress));
  // If the load is still running when the time is up, the figure is dressed without a sheet so
  // that the caller can go on. A sheet that comes later is still put on, unless another request
  // was made.
  KorvoCoroutine::Process(Util::InTime({load}), Guarded(this, [=] {
                            if (load.IsRunning()) dress(nullptr);
                          }));
}

void SpineAvatar::ReInitialize(Job job, Weapon card, Callback<> callback, bool deletion, bool spiritOn,
                               Job currentCharacterModel) {
  const auto done = [callback](Ref<Engine::Animator>) {
    if (callback) callback();
  };
  // Without a new job the figure keeps its sheet and weapon; just the spirit is made anew, and the
  // callback comes at once.
  if (!job) {
    CheckDispSpirit(spiritOn);
    return done(animator);
  }
  // Until Dress is through again, skills change nothing, the eyes aren't applied and the reveal
  // waits.
  isSetuped = false;
  Initialize(std::move(job), std::move(card), baseScale, done, deletion, spiritOn, std::move(currentCharacterModel));
}

void SpineAvatar::UseRigOfBody() {
  const auto& rigs = textAssetPairList.Get();
  // Bodies past the end share the last rig: with 3 rigs, body 5 takes index 2. The list mustn't be
  // empty.
  const RigPtr rig = Rig::BuiltIn(rigs.at(std::min(static_cast<size_t>(Body()), rigs.size() - 1)));
  if (rig != skeletonAnimator->GetRig()) skeletonAnimator->SetRig(rig);
}

void SpineAvatar::UseMotionsOf(WeaponType weaponType) {
  // The set comes first, and the winning motions are then swapped in on top of it.
  skeletonAnimator->UseSet(InstantiatedAnimator(weaponType));
  for (const bool isEnd : {false, true})
    skeletonAnimator->SwapMotion(isEnd ? "Character01WinEnd" : "Character01Win",
                                 characterAvatarAnimatorData->GetWinningMotion(*characterModel, Body(), isEnd));
  animator->Rebind();
}

std::string SpineAvatar::InstantiatedAnimator(WeaponType weaponType) const {
  // A set listed for this job and weapon goes before the body's common one. If the table has no
  // row, or its set has no name, the common one is used. Without a card the table isn't asked.
  if (cardModel) {
    const auto others = Model::Character::CharacterWeaponAnotherMotionMstModelRepository::GetWhere([&](auto& row) {
      return row.characterMstId == characterModel->CharacterMstId() && row.weaponType == static_cast<int>(weaponType);
    });
    if (!others.empty()) {
      const int index = others.front()->anotherMotionIndex;
      auto set = characterWeaponAnotherMotionData->GetAnimatorOverrideController(Body(), weaponType, index);
      if (!set.empty()) return set;
    }
  }
  if (weaponType > WeaponType::NONE) return characterAvatarAnimatorData->Of(Body()).SetOf(weaponType);
  Log::Warning("{}", WithColor("WeaponTypeに0とか入っとるで…", "red"));
  return {};
}

void SpineAvatar::Dress(const TexturePtr& sheet, const Job& currentCharacterModel) {
  if (!sheet) {
    const int id = characterModel->CharacterMstId();
    Log::Warning(
        "{}",
        WithColor(fmt::format("CharacterSpineAtlas is missing やで… characterModel.CharacterMstId {}", id), "red"));
  }
  // The job before must not stay. A screen does without the figure, but in a battle somebody has to strike and be hit.
  skeletonAnimator->SetPage(bodyPage, sheet || isUI ? sheet : SpriteSource::FindTexture(standBySheet));
  // Reached without a page when a screen's sheet is missing, or when the standby sheet isn't
  // found. The old job's sheet then isn't unloaded, and isSetuped isn't set here.
  if (!skeletonAnimator->Page(bodyPage)) return;
  // The new page is already in place, so the figure no longer wears what is unloaded here.
  if (currentCharacterModel) CharacterAssetLoader::UnloadCharacterSpineAtlasTexuture(currentCharacterModel);
  skeletonAnimator->SetSkin(characterModel->PartnerNum() < 0 ? "default" : "All");
  // Has to come before the steps below, which change single slots for weapon, clothes and hair; a
  // later reset would undo them.
  skeletonAnimator->ResetSlots();
  SetWeapon(cardModel);
  AvatarTypeCustom();
  SetAvatarScale(characterModel->Scale());
  AvatarDetailInit(characterModel->SpineAvatar());
  isSetuped = true;
}

void SpineAvatar::AvatarTypeCustom() {
  const auto empty = [this](std::initializer_list<const char*> slots) {
    for (const char* slot : slots) skeletonAnimator->SetAttachment(slot, "");
  };
  switch (motion) {
    case MotionType::ThreeLittlePigs:
    case MotionType::CharacterType9:
      // In a battle these two types keep their shades.
      if (isUI) empty({"0.C1_Shade", "0.C2_Shade", "0.C3_Shade"});
      break;
    case MotionType::Accord: return empty({"1.Botom2_F", "1.Botom2_B", "1.Back_Parts_Botom"});
    case MotionType::CharacterType7: return empty({"1.Botom_F", "1.Botom_B", "1.Back_Object"});
    case MotionType::CharacterType8:
    case MotionType::CharacterType12:
    case MotionType::Female: return empty({"1.Botom2_F", "1.Botom2_B", "1.Back_Object"});
    case MotionType::Male:
    case MotionType::Nutcracker:
    case MotionType::CharacterType6:
    case MotionType::CharacterType10:
    case MotionType::CharacterType11: break;
  }
}

void SpineAvatar::SetAvatarScale(int scale) {
  // CharacterType8 stands at 90 percent whatever its job says. Otherwise 120 turns a base scale of
  // 0.5 into 0.6, and 0 leaves the present scale. Starting from baseScale keeps repeated calls
  // from adding up.
  const int percent = motion == MotionType::CharacterType8 ? 90 : scale;
  if (percent != 0) GetObject().GetTransform().SetScale(baseScale * (static_cast<float>(percent) / 100));
}

void SpineAvatar::AvatarDetailInit(SpineAvatarType detailType) {
  // By type from Normal on: a bit for each hair slot that stays, the first one lowest.
  constexpr std::array kept{0b00000, 0b00001, 0b00011, 0b01100, 0b00010, 0b10000, 0b01000, 0b00100};
  // Type 4 has index 3 and the bits 01100, so Hair_Twin3 and Hair_Twin4 stay and the other three
  // slots are emptied. Type 0 wraps round, fails the range check and changes nothing.
  const size_t type = static_cast<size_t>(detailType) - 1;
  if (type >= kept.size()) return;
  for (size_t slot = 0; slot < hairSlots.size(); slot++)
    if (!(kept[type] >> slot & 1)) skeletonAnimator->SetAttachment(hairSlots[slot], "");
}

void SpineAvatar::SpineHairSlotReset() {
  if (characterModel->SpineAvatar() == SpineAvatarType::None) return;
  // The five slots take an attachment of the same name, also those that AvatarDetailInit had
  // emptied.
  for (const char* slot : hairSlots) skeletonAnimator->SetAttachment(slot, "Hair_Twin");
}

WeaponType SpineAvatar::SetWeapon(const Weapon& card) {
  if (!material) return WeaponType::NONE;
  const bool isUnarmed = motion == MotionType::CharacterType6 || motion == MotionType::CharacterType11;
  if (!isUnarmed) {
    material->SetKeyword("_GROWBODY", characterModel->Shader() == ShaderType::Light);
    material->SetKeyword("_GROWBODY2", characterModel->Shader() == ShaderType::Metal);
  }
  // Also needed when the hands are to be empty, or a late picture would put the last card back
  // into them.
  weaponLoad.Stop();
  if (isUnarmed || !card || card->WeaponType() == WeaponType::NONE) {
    Hold(noneType, nullptr);
    return WeaponType::NONE;
  }
  // This may differ from the card's own type. It is returned at once, while the picture is still
  // loading.
  const WeaponType type = characterAvatarAnimatorData->Of(Body()).HeldAs(card->WeaponType());
  weaponLoad.Start(this, CardAssetLoader::LoadCardWeaponSprite(card->ResourceName(), card->AssetBundleName()),
                   [=, this](const SpritePtr& sprite) {
                     // Without a picture the hands keep what they held before.
                     if (!sprite) return;
                     Hold(type, sprite->texture);
                     // Null is passed on as well, so that a plain weapon doesn't keep the glow of
                     // the one before.
                     const auto glow = GlowOf(card->ShaderType());
                     skeletonAnimator->SetPageMaterial(weaponPage, glow);
                     skeletonAnimator->SetPageMaterial(secondWeaponPage, glow);
                   });
  return type;
}

void SpineAvatar::Hold(WeaponType weaponType, const TexturePtr& picture) {
  Figure& figure = *skeletonAnimator;
  const auto name = NameOf(weaponType);
  figure.SetPage(weaponPage, picture);
  // These two are held in front of the body, and use neither hand slot.
  if (weaponType == WeaponType::BOK || weaponType == WeaponType::MUG) {
    figure.SetPage(secondWeaponPage, picture);
    figure.SetAttachment(beforeBody, name);
    return;
  }
  figure.SetAttachment(leftHand, name);
  // A bow takes the left hand alone, except for Nutcracker, who gets it in both.
  if (weaponType == WeaponType::BOW && motion != MotionType::Nutcracker) return;
  const bool isFiddle = weaponType == WeaponType::VIO;
  // A fiddle has its bow in the right hand, with a picture and an attachment of its own; other
  // weapons repeat the left hand's.
  figure.SetPage(secondWeaponPage, isFiddle ? SpriteSource::FindTexture("weapon-bow") : picture);
  figure.SetAttachment(rightHand, isFiddle ? "VIOR" : name);
}

void SpineAvatar::SkillUseSetWeapon(const Weapon& card) {
  // Changes the motions alone: the picture in the hands and cardModel stay.
  if (isSetuped) UseMotionsOf(card->WeaponType());
}

void SpineAvatar::SkillUseSetWeaponWithAnimation(const Weapon& card) {
  if (!isSetuped) return;
  SkillUseSetWeapon(card);
  // cardModel stays here too, so a set-up from the stored card, as in OnEnable, brings the usual
  // weapon back.
  SetWeapon(card);
}

void SpineAvatar::DisappearWeapon(Callback<> callBack) {
  if (const auto spirit = SpiritController()) spirit->AladiinRobotSpiritWin();
  StartTask(WeaponFade(1, -weaponFadeStep, std::move(callBack)));
}

void SpineAvatar::AppearWeapon(Callback<> callBack) { StartTask(WeaponFade(0, weaponFadeStep, std::move(callBack))); }

Routine SpineAvatar::WeaponFade(float value, float step, Callback<> callBack) {
  // The step comes before the test, as a start at 0 or 1 would end the loop at once. Fading out
  // goes 0.7, 0.4, 0.1, 0: four steps, about 0.4 seconds. The clamp makes the value land exactly
  // on the end that stops the loop, and the callback follows the last wait.
  do {
    value = std::clamp(value + step, 0.0f, 1.0f);
    SetWeaponAlpha(value);
    co_await Seconds(weaponFadeInterval);
  } while (value > 0 && value < 1);
  if (callBack) callBack();
}

void SpineAvatar::SetWeaponAlpha(float alpha) {
  for (const size_t page : {weaponPage, secondWeaponPage}) skeletonAnimator->SetPageAlpha(page, alpha);
}

void SpineAvatar::ShowAvatarMesh(bool enable) {
  skeletonAnimator->SetEnabled(enable);
  // The spirit isn't a child of this object, so it has to be switched along with the mesh, and
  // stays off while the object is inactive.
  if (createdSpirit) createdSpirit->SetActive(enable && GetObject().IsActive());
}

void SpineAvatar::SetMeshSortingOrder(int order, std::optional<Layer> sortingLayer) {
  Common::SortInPlace(GetObject(), sortingLayer.value_or(Common::LayerOf(GetObject())), order);
}

void SpineAvatar::PlayLineNoise() {
  // While the noise is on, another start is ignored and the random value isn't drawn again.
  if (!material || material->HasKeyword(lineNoise)) return;
  material->SetFloat("_LineNoiseThreshold", 0.2f);
  material->SetVector("_LineNoiseUVRect", {0, 0.2f, Random::Value(), 0.125f});
  material->SetKeyword(lineNoise, true);
}

void SpineAvatar::StopLineNoise() {
  if (material) material->SetKeyword(lineNoise, false);
}

void SpineAvatar::SetOutline() {
  Log::Debug("==== Out Line!!");
  if (material) material->SetKeyword("_OUTLINE", true);
}

// So that nobody sees the stance of a battle before it stands at ease.
Routine SpineAvatar::ChangeOutBattleAnimation() {
  animator->SetBool(idleOutsideBattle, true);
  // The sheet must be on, the spirit settled and the animator really in its idle state, as setting
  // the flag merely asks for the change.
  co_await Until([this] { return isSetuped && isSpiritSetuped && animator->CurrentState().IsName(idleOutsideBattle); });
  co_await EndOfFrame();
  // Tells OnEnable and the next Initialize that no reveal is pending.
  isWaitingForIdle = false;
  ShowAvatarMesh(true);
}

void SpineAvatar::CheckDispSpirit(bool spiritOn) {
  if (createdSpirit) std::exchange(createdSpirit, {})->Destroy();
  // Counts up even when no spirit is wanted, so that one still loading from before isn't created
  // after all.
  const int request = ++spiritRequest;
  // Having no spirit counts as ready, or the reveal would wait for one that isn't coming.
  isSpiritSetuped = !spiritOn || !characterModel || !characterModel->IsSpirit();
  if (isSpiritSetuped) return;
  const auto load = KorvoCoroutine::Process(CharacterAssetLoader::LoadSpiritAssets(characterModel->CharacterMstId()),
                                            Guarded(this, [=, this](const CharacterAssetLoader::SpiritAssets& assets) {
                                              if (request != spiritRequest) return;
                                              isSpiritSetuped = true;
                                              // If a part is missing the body appears without a
                                              // spirit, as the wait is over already.
                                              if (assets.sprite && assets.material)
                                                CreateSpirit(assets.sprite, assets.material);
                                            }));
  KorvoCoroutine::Process(Util::InTime({load}), Guarded(this, [=, this] {
                            // Ends the wait but keeps the request valid, so a spirit that loads
                            // later still joins the body.
                            if (request == spiritRequest) isSpiritSetuped = true;
                          }));
}

// In a battle it stands beside the body that steps in and out, and so floats after that.
void SpineAvatar::CreateSpirit(const SpritePtr& sprite, const MaterialPtr& spiritMaterial) {
  using Stage = Common::SpiritController::Stage;
  SceneObject* parent = GetObject().Parent();
  // On a screen it becomes the body's sibling; in a battle it goes one level higher, if the body
  // has a parent.
  createdSpirit = SceneObject::Create("Spirit", isUI || !parent ? parent : parent->Parent());
  const auto spirit = createdSpirit->AddComponent<Common::SpiritController>();
  spirit->Initialize(sprite, spiritMaterial, isUI ? Stage::UI : Stage::Battle, &GetObject(),
                     characterModel->SpiritType());
  spirit->SetBasePosition(isUI, isUI || playerIsOwnTeam);
  Transform& transform = createdSpirit->GetTransform();
  if (isUI) {
    // Both have the same parent here, so the local position can be copied. In a battle the parents
    // may differ, hence the stage position below.
    transform.SetLocalPosition(GetObject().GetTransform().LocalPosition());
    transform.SetScale(baseScale * spiritScaleOnScreens);
    spirit->SetLayer(Common::LayerOf(GetObject()));
  } else {
    transform.SetStagePosition(GetObject().GetTransform().StagePosition());
    // A negative width mirrors the spirit of the other team.
    transform.SetScale({playerIsOwnTeam ? 1.0f : -1.0f, 1});
  }
  // Leaves the body as it is, and gives the new spirit the same visibility: hidden while the body
  // still waits for its idle state.
  ShowAvatarMesh(skeletonAnimator->IsEnabled());
}

Ref<Common::SpiritController> SpineAvatar::SpiritController() const {
  return createdSpirit ? createdSpirit->GetComponent<Common::SpiritController>() : nullptr;
}

void SpineAvatar::OnEnable() {
  // The object may be enabled before Initialize has given it a job.
  if (!characterModel) return;
  // The animator has started anew.
  if (!cardModel) animator->SetBool(idleOutsideBattle, true);
  if (isWaitingForIdle) revealing = StartTask(ChangeOutBattleAnimation());
  // Hands the screen a way to set the figure up again with the same job and card; whether and when
  // to use it is up to the screen.
  CurrentScreen::Send<EventHandler::Common::IUnloadAssetBundleEventHandler>(
      [this](auto& screen) { screen.OnCheckAliveScene([this] { ReInitialize(characterModel, cardModel); }); });
  // Brings back the spirit that OnDisable put away, if the body is visible.
  ShowAvatarMesh(skeletonAnimator->IsEnabled());
}

void SpineAvatar::OnUpdate() {
  // Before the set-up is through, the slots may still belong to the last job; an empty eye slot is
  // left empty.
  if (isSetuped && !skeletonAnimator->Attachment(eyes.Slot).empty()) eyes.Apply(*skeletonAnimator);
}

void SpineAvatar::OnDisable() {
  if (createdSpirit) createdSpirit->SetActive(false);
}

void SpineAvatar::OnDestroy() {
  // Standing outside this object, the spirit wouldn't go with it.
  if (createdSpirit) createdSpirit->Destroy();
}

}  // namespace Varek::View::Character
