/*
 * Turns an order into an enemy in the scene. Texture and prefab load side by side, and the figure
 * is put together only once the wait for both has ended. Layer, material, shadow and tags are then
 * set the same way on an ordinary enemy and on the stand-by one, and the callback gets it last.
 * The handle of the newest creation is kept, so that it can be stopped without its caller.
 */
#include "game/manager/common/EnemySpineObjectFactory.h"

#include "engine/core/scene/SceneManager.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/enemy/EnemySpineAssetLoader.h"
#include "game/global/ContentsBlocker.h"
#include "game/util/Awaited.h"
#include "game/util/DebugDialog.h"

namespace Varek::Manager::Common {

namespace {

using Order = EnemySpineObjectFactory::Order;
using View::Common::EnemySpineManager;

RoutineOf<TexturePtr> LoadTexture(Order order) {
  // A sheet of its own needs both names. With one of them empty, or while StopUsingEnemySpineName
  // counts as available, the order falls back to the sheet of its kind.
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::StopUsingEnemySpineName) &&
      !order.spineAssetBundleName.empty() && !order.spineResourceName.empty())
    co_return co_await EnemySpineAssetLoader::LoadEnemySpineTexture(order.spineAssetBundleName, order.spineResourceName,
                                                                    order.deletion);
  const auto texture = co_await EnemySpineAssetLoader::LoadEnemySpineTexture(
      order.enemyKind, order.enemyKindDetail, order.attributeType, order.otherTexture, order.deletion);
  // The error is only reported; the null texture goes on to Assemble, which decides what to show
  // instead.
  if (!texture)
    Util::DebugDialog::Error(
        "[EnemySpineFactory:LoadTexture] Load Error! kind:{0}, kindDetail:{1}, attributeTyoe:{2}, modeType:{3}",
        order.enemyKind, order.enemyKindDetail, static_cast<int>(order.attributeType), order.otherTexture);
  co_return texture;
}

// A sheet fits only its own rig, so the stand-by enemy takes the place of both.
Ref<EnemySpineManager> Assemble(const Ptr<Prefab>& prefab, const TexturePtr& texture) {
  if (prefab && texture) {
    const auto enemy = prefab->Instantiate<EnemySpineManager>();
    enemy->ChangeTexture(texture);
    return enemy;
  }
  const auto standBy = Prefabs::Instantiate<EnemySpineManager>(EnemySpineManager::PrefabPath);
  standBy->SkeletonAnimator()->SetRig(Rig::BuiltIn("standby"));
  return standBy;
}

}  // namespace

TaskHandle EnemySpineObjectFactory::CreateEnemy(Order order, Callback<Ref<EnemySpineManager>> finishCallback) {
  Log::Debug("CreateEnemy {} {}", order.enemyKind, order.enemyKindDetail);
  return lastCreation = StartTask(Create(std::move(order), std::move(finishCallback)));
}

Routine EnemySpineObjectFactory::Create(Order order, Callback<Ref<EnemySpineManager>> finishCallback) {
  // The callbacks share ownership of both results, so a load that ends after the wait was given up
  // still has somewhere to write.
  const auto texture = std::make_shared<TexturePtr>();
  const auto prefab = std::make_shared<Ptr<Prefab>>();
  co_await Util::WhileHostSpeaks(
      {KorvoCoroutine::Process(LoadTexture(order), [=](TexturePtr loaded) { *texture = loaded; }),
       KorvoCoroutine::Process(
           EnemySpineAssetLoader::LoadEnemySpinePrefab(order.enemyKind, order.enemyKindDetail, order.deletion),
           [=](Ptr<Prefab> loaded) { *prefab = loaded; })});

  // What has not arrived by now is still null here.
  const auto enemy = Assemble(*prefab, *texture);
  enemy->SetLayer(order.layer);
  enemy->SetMaterial(MaterialOf(order.shaderType));
  enemy->ShadowObject()->SetActive(order.dispShadow);
  enemy->GetObject().SetTag(enemyObjTag);
  enemy->EnemySpineObject()->SetTag(enemySpineTag);
  // The callback may be empty, and it runs last so that it sees the enemy fully set up.
  if (finishCallback) finishCallback(enemy);
}

void EnemySpineObjectFactory::StopCreateEnemy() {
  Log::Debug("StopCreateEnemy");
  lastCreation.Stop();
}

void EnemySpineObjectFactory::UnloadEnemySpine(int enemyKind, int enemyKindDetail, AttributeType attributeType,
                                               int otherTexture) {
  EnemySpineAssetLoader::UnloadEnemySpine(enemyKind, enemyKindDetail, attributeType, otherTexture);
}

}  // namespace Varek::Manager::Common
