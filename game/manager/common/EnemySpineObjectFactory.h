#pragma once
#include "framework/common/SceneSingleton.h"
#include "game/view/common/figure/EnemySpineManager.h"

namespace Varek::Manager::Common {

// Loads and assembles the figures of enemies and nightmares. Each creation ends with one: with the stand-by enemy when
// something is missing or its host is silent. It comes without a parent, and belongs to whoever asked.
//
//   EnemySpineObjectFactory::Instance().CreateEnemy({.enemyKind = 3, .enemyKindDetail = 1, .dispShadow = true},
//                                                   [](Ref<EnemySpineManager> enemy) { … });
class EnemySpineObjectFactory : public Korvo::SceneSingleton<EnemySpineObjectFactory> {
 public:
  using AttributeType = Config::Battle::BattleConfig::AttributeType;
  using EnemySpineManager = View::Common::EnemySpineManager;
  using EnemySpineShader = View::Common::EnemySpineShader;
  static constexpr const char* enemyObjTag = "Enemy";
  static constexpr const char* enemySpineTag = "Spine";

  struct Order {
    int enemyKind{}, enemyKindDetail{};
    AttributeType attributeType{};
    int otherTexture{};  // the mode
    bool deletion{}, dispShadow{};
    EnemySpineShader shaderType{};
    Layer layer = Layer::FrontSprite;
    std::string spineAssetBundleName, spineResourceName;  // a sheet in place of that of its kind
  };

  // Stopping the handle drops this creation: nothing is made, and nobody is called.
  TaskHandle CreateEnemy(Order order, Callback<Ref<EnemySpineManager>> finishCallback);
  void StopCreateEnemy();  // the one that began last, whoever asked for it
  void UnloadEnemySpine(int enemyKind, int enemyKindDetail, AttributeType attributeType, int otherTexture);

 private:
  TaskHandle lastCreation;

  static Routine Create(Order order, Callback<Ref<EnemySpineManager>> finishCallback);
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::EnemySpineObjectFactory;
}
