#include <csignal>
#include <cstdio>

#include "engine/device/DataFolders.h"
#include "standin/WorldClock.h"
#include "standin/player/FirstRun.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/Server.h"

// standin_server [--clock 20:58] [--tools on] [deployment file [folder of the players [played]]]: the game's servers as
// a program of their own. With the last word new players have the first run behind them. The options are those of
// ./run.
int main(int argc, char** argv) try {
  std::vector<std::string> clocks, words;
  bool isForDevelopers = false;
  for (int i = 1; i < argc; i++) {
    if (std::string_view(argv[i]) == "--tools") {
      isForDevelopers = ++i < argc && std::string_view(argv[i]) == "on";
    } else if (std::string_view(argv[i]) != "--clock") {
      words.emplace_back(argv[i]);
    } else if (++i == argc || !Standin::WorldClock::Later(Engine::DateTime(2000, 1, 1), clocks.emplace_back(argv[i]))) {
      throw std::runtime_error("--clock needs an hour in Japan or a number of days: --clock 20:58, --clock 3");
    }
  }
  sigset_t ends;
  sigemptyset(&ends);
  sigaddset(&ends, SIGINT);
  sigaddset(&ends, SIGTERM);
  pthread_sigmask(SIG_BLOCK, &ends, nullptr);  // before the server's thread is made, which takes this over

  using Engine::DataFolders;
  const std::string file = !words.empty() ? words[0] : DataFolders::Package() + "/deployment/local.json";
  const Standin::Server::Options options{
      .deployment = Korvo::Deployment::Load(file),
      .stateFolder = words.size() > 1 ? words[1] : DataFolders::DefaultRoot("standin")};
  // The sample game's offers have their dates from the server's start, so the clock is set before it.
  if (!clocks.empty())
    Standin::Server(options).Run([&](Standin::World& world) {
      for (const auto& wish : clocks) Standin::WorldClock::SetAhead(world, wish);
    });
  Standin::Server server(options);
  server.Run([&](Standin::World& world) {
    if (words.size() > 2 && words[2] == "played")
      world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = true;
    world.config.One<Standin::DeveloperSettings>().areCallsAnswered = isForDevelopers;
    world.Master();  // is read now: the server answers nobody meanwhile
  });
  std::printf("The game runs at %s\n", server.Deployment().us.gameServer.c_str());
  std::fflush(stdout);
  int signal = 0;
  return sigwait(&ends, &signal);
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
