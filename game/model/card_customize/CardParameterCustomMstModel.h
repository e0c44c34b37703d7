#pragma once
#include "game/data/mst/CardMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::CardCustomize {

// How much customising may add to each stat of a card.
using CardParameterCustomMstModel = Mst::MstModel<Data::Mst::CardParameterCustomMstRecord>;
struct CardParameterCustomMstModelRepository : Mst::MstRepository<CardParameterCustomMstModel> {
  static auto GetByCardMstId(int cardMstId) { return GetBy(&Record::cardMstId, cardMstId); }
};

}  // namespace Varek::Model::CardCustomize

namespace Varek {
using Model::CardCustomize::CardParameterCustomMstModel;
using Model::CardCustomize::CardParameterCustomMstModelRepository;
}  // namespace Varek
