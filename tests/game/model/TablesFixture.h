#pragma once
#include <gmock/gmock.h>

#include "common/data/Rdb.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/ServerTime.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"

namespace Varek {

// Local tables to put rows into, on a device that shows UTC. It is noon in Japan.
struct TablesFixture : testing::Test {
  TablesFixture() {
    DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
    DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Varek::Config::AppResourceConfig>());
    ServerTime::SetNow(noon - TimeSpan(9, 0, 0));
  }
  template <class Record>
  static void Store(std::vector<Record> rows) {
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
  }
  template <class Model>
  static Model ModelOf(typename Model::RecordClass row) {
    return Model(MakePtr<typename Model::RecordClass>(std::move(row)));
  }

  const DateTime noon{2026, 12, 26, 12, 0, 0};
  const TimeSpan hour{1, 0, 0};
};

}  // namespace Varek
