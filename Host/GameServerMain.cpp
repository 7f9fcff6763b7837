/*
 * Reads the command line, starts the messaging server and the game server, prints their addresses
 * and sleeps until SIGINT or SIGTERM arrives. It returns 0 after such a signal, 2 for a wrong
 * command line, and 1 for a missing folder or a server that fails to start.
 */
#include "Host/GameServer.h"
#include "Host/MessagingServer.h"

#include <csignal>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <iostream>
#include <string>

/// meadowrun-server [--farm FILE [CHANGES]] FOLDER [PORT [SECURE-PORT AUTHORITY-FILE [MESSAGING-PORT]]]: serves until
/// it is told to end. With a file it remembers the player's farm there, which begins with the changes: {"coins": 5}
int main(int argc, char** argv)
{
    const char* farm = "";
    const char* changes = "";
    if (argc > 2 && std::string(argv[1]) == "--farm")
    {
        farm = argv[2];
        argc -= 2;
        argv += 2;
        // The changes are told from a folder by their first character, and only if another
        // argument follows. After the shifts argv[1] is the folder, whatever stood before it.
        if (argc > 2 && argv[1][0] == '{')
        {
            changes = argv[1];
            --argc;
            ++argv;
        }
    }
    if (argc < 2)
    {
        std::cerr << "usage: meadowrun-server [--farm FILE [CHANGES]] FOLDER [PORT [SECURE-PORT AUTHORITY-FILE "
                     "[MESSAGING-PORT]]]\n";
        return 2;
    }
    if (!std::filesystem::is_directory(argv[1]))
    {
        std::cerr << "meadowrun-server: there is no folder " << argv[1] << '\n';
        return 1;
    }
    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGINT);
    sigaddset(&ends, SIGTERM);
    // Must come before the servers start their threads, which inherit the mask. Otherwise a signal
    // could end the process in one of them instead of reaching sigwait().
    pthread_sigmask(SIG_BLOCK, &ends, nullptr);
    try
    {
        const MessagingServer messaging(argc > 5 ? std::atoi(argv[5]) : 0);
        GameServer::Options options = {argv[1]};
        options.messaging = "127.0.0.1:" + std::to_string(messaging.getPort());
        options.port = argc > 2 ? std::atoi(argv[2]) : 0;
        options.securePort = argc > 4 ? std::atoi(argv[3]) : 0;
        options.authorityFile = argc > 4 ? argv[4] : "";
        options.farm = farm;
        options.farmChanges = changes;
        const GameServer server(options);
        std::cout << server.getUrl() << '\n' << server.getSecureUrl() << '\n' << options.messaging << std::endl;
        int end = 0;
        sigwait(&ends, &end);
        return 0;
    }
    catch (const std::exception& error)
    {
        std::cerr << "meadowrun-server: " << error.what() << '\n';
        return 1;
    }
}
