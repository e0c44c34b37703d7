#pragma once
#include <any>

#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// The icon of a card, an item, a job or a title, as the parts that show any reward see it.
//
//   void InitializeObjectView(const std::any& model) override { card = ModelAs<Ptr<CardModel>>(model); … }
class IObjectCommonView {
 public:
  // Cards and jobs come as Ptr<CardModel> and Ptr<CharacterModel>, everything else as its master model.
  virtual void InitializeObjectView(const std::any& model) = 0;
  virtual SpritePtr GetImageSprite() = 0;

 protected:
  ~IObjectCommonView() = default;

  // A model of another kind counts as none.
  template <class Model>
  static Model ModelAs(const std::any& model) {
    const auto* wanted = std::any_cast<Model>(&model);
    return wanted ? *wanted : Model();
  }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::IObjectCommonView;
}  // namespace Varek
