#include <csignal>
#include <cstdio>

#include "engine/device/DataFolders.h"
#include "standin/FirstRun.h"
#include "standin/Server.h"

// standin_server [deployment file [folder of the players [played]]]: the game's servers as a program of their own. With
// the last word new players have the first run behind them.
int main(int argc, char** argv) try {
  sigset_t ends;
  sigemptyset(&ends);
  sigaddset(&ends, SIGINT);
  sigaddset(&ends, SIGTERM);
  pthread_sigmask(SIG_BLOCK, &ends, nullptr);  // before the server's thread is made, which takes this over

  using Engine::DataFolders;
  const std::string file = argc > 1 ? argv[1] : DataFolders::Package() + "/deployment/local.json";
  Standin::Server server({.deployment = Korvo::Deployment::Load(file),
                          .stateFolder = argc > 2 ? argv[2] : DataFolders::DefaultRoot("standin")});
  if (argc > 3 && std::string_view(argv[3]) == "played")
    server.Run(
        [](auto& world) { world.config.template One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = true; });
  std::printf("The game runs at %s\n", server.Deployment().us.gameServer.c_str());
  std::fflush(stdout);
  int signal = 0;
  return sigwait(&ends, &signal);
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
