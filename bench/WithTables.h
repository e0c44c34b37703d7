/*
 * Does the work of a bench program's main: it sets up a data folder, the configurations and the
 * language, lets `prepare` fill the tables once, then runs the registered benches, which therefore
 * all start from the same stored rows.
 */
#pragma once
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek {

// Runs the benches on a device of their own, whose tables `prepare` fills.
inline void RunWithTables(int count, char** arguments, void (*prepare)()) {
  // The process id in the name gives two runs at the same time a folder each.
  const std::string root = std::filesystem::temp_directory_path() / fmt::format("bench-{}", getpid());
  DataFolders::SetRoot(root);
  Log::SetOn(false);
  DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
  DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Config::AppResourceConfig>());
  LocalizationManager::SetLanguage(LanguageType::EN);
  prepare();
  benchmark::Initialize(&count, arguments);
  benchmark::RunSpecifiedBenchmarks();
  std::filesystem::remove_all(root);
}

}  // namespace Varek
