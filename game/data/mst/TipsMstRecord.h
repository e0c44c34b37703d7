#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// A hint that the player reads while something loads.
struct TipsMstRecord : CachedRecordBase {
  int tipsMstId{};
  std::string title, tips;
  int type{};            // a bit for each occasion that it is shown on
  int rate{};            // how often it is drawn, compared with the others
  int characterMstId{};  // above 0: it is about this character and has the layout for that
  int kavriMemberMstId{};
  std::string resourceName, assetBundleName;  // of its picture

  RECORD(TipsMstRecord, tipsMstId, title, tips, type, rate, characterMstId, kavriMemberMstId, resourceName,
         assetBundleName)
};

}  // namespace Varek::Data::Mst
