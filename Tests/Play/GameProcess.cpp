/*
 * Starts the game in a second process of the same program and lets the play call functions there
 * over a pair of sockets. A call sends the function's distance from a common landmark and the
 * packed arguments; serve finds the function, runs it and sends back its result or the text of
 * what it threw. Each call is answered before the next one is read. The time lies in a file that
 * both processes map, so it needs no messages.
 */
#include "Tests/Play/GameProcess.h"

#include "Tests/Play/Hands.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/mman.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <exception>
#include <string_view>
#include <system_error>
#include <utility>

extern char** environ;

namespace
{
// The first number after the standard input, output and error. The constructor puts the channel
// there for serve.
constexpr int channelInGame = 3;

// The reason comes from errno, as the failed call left it.
[[noreturn]] void fail(const char* what)
{
    throw std::system_error(errno, std::generic_category(), what);
}

void send(int channel, std::string_view bytes)
{
    while (!bytes.empty())
    {
        // One send may take only a part, hence the loop. Without MSG_NOSIGNAL a game that has
        // ended would take the play with it by SIGPIPE instead of giving an error.
        const ssize_t sent = ::send(channel, bytes.data(), bytes.size(), MSG_NOSIGNAL);
        if (sent < 0)
            fail("the game's process doesn't listen");
        bytes.remove_prefix(static_cast<size_t>(sent));
    }
}

/// False when the other side has ended.
bool receive(int channel, void* bytes, size_t size)
{
    auto* to = static_cast<char*>(bytes);
    while (size)
    {
        // Even with MSG_WAITALL a signal can cut this short, so the loop asks for the rest. 0
        // means that the other side has closed.
        const ssize_t received = recv(channel, to, size, MSG_WAITALL);
        if (received <= 0)
            return false;
        to += received;
        size -= static_cast<size_t>(received);
    }
    return true;
}

/// Each call and each answer: a number, and bytes.
struct Message
{
    int64_t number = 0;
    std::string bytes{};

    // receiveFrom takes this apart by hand: the number, a size_t, then that many bytes. What
    // Parcel writes for a string has to match.
    void sendTo(int channel) const
    {
        Parcel parcel;
        parcel.put(number);
        parcel.put(bytes);
        send(channel, parcel.getBytes());
    }
    bool receiveFrom(int channel)
    {
        size_t size = 0;
        if (!receive(channel, &number, sizeof(number)) || !receive(channel, &size, sizeof(size)))
            return false;
        bytes.resize(size);
        return receive(channel, bytes.data(), size);
    }
};

/// Both processes are the same program, though each has it elsewhere in its memory.
int64_t place()
{
    // The distance between two functions is the same in both processes. With place at 0x1000 and a
    // function at 0x1400 in the play, 0x400 is sent; a game that has place at 0x9000 calls 0x9400.
    return reinterpret_cast<int64_t>(&place);
}

/// The environment that makes every run the same.
std::vector<std::string> makeEnvironment(const GameProcess::Settings& settings)
{
    const std::vector<std::string> own = {"SDL_AUDIODRIVER=dummy", "TMPDIR=" + settings.folder, "LP_NUM_THREADS=1",
                                          "TZ=UTC", "LC_ALL=en_US.UTF-8"};
    std::vector<std::string> variables = own;
    for (char** variable = environ; *variable; ++variable)
    {
        // The name with its "=", so that "TZ=" doesn't match a longer name. Without any "=" the
        // start is empty, which fits every text, and the variable is dropped.
        const std::string_view start(*variable, std::string_view(*variable).find('=') + 1);
        if (std::none_of(own.begin(), own.end(), [&](const std::string& each) { return each.starts_with(start); }))
            variables.emplace_back(*variable);
    }
    return variables;
}

// The pointers lead into the texts, which must outlive them unchanged. The null at the end is how
// posix_spawn knows where the list stops.
std::vector<char*> pointersTo(std::vector<std::string>& texts)
{
    std::vector<char*> pointers;
    for (std::string& text : texts)
        pointers.push_back(text.data());
    pointers.push_back(nullptr);
    return pointers;
}
}

PlayTime& PlayTime::open(const std::string& path, int64_t now)
{
    const int file = ::open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    // A new file is filled up with zeros, while one that has the size already keeps its content.
    // So the game can open it later and find the time the play has set.
    if (file < 0 || ftruncate(file, sizeof(PlayTime)))
        fail("no file for the time");
    void* const memory = mmap(nullptr, sizeof(PlayTime), PROT_READ | PROT_WRITE, MAP_SHARED, file, 0);
    // The mapping stays valid without the descriptor.
    close(file);
    if (memory == MAP_FAILED)
        fail("no memory for the time");
    PlayTime& time = *static_cast<PlayTime*>(memory);
    if (now)
        time.now = now;
    return time;
}

GameProcess::GameProcess(const Settings& settings)
{
    int channels[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, channels))
        fail("no channel to the game");
    m_channel = channels[0];

    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_addopen(&files, STDOUT_FILENO, settings.log.c_str(), O_WRONLY | O_CREAT | O_APPEND, 0600);
    posix_spawn_file_actions_adddup2(&files, STDOUT_FILENO, STDERR_FILENO);
    // The copy loses the close-on-exec flag that both original ends have, so this is the one end
    // the game gets. If it held the play's end too, it would never notice that the play hangs up.
    posix_spawn_file_actions_adddup2(&files, channels[1], channelInGame);
    // serve reads these by position: content, folder, server and time are argv[2] to argv[5].
    std::vector<std::string> arguments = {"play",          "--game",        settings.content,
                                          settings.folder, settings.server, settings.time};
    std::vector<std::string> environment = makeEnvironment(settings);
    // It has to be this very program, or the distances between functions wouldn't fit.
    const int error = posix_spawn(&m_process, "/proc/self/exe", &files, nullptr, pointersTo(arguments).data(),
                                  pointersTo(environment).data());
    posix_spawn_file_actions_destroy(&files);
    close(channels[1]);
    // posix_spawn returns its error rather than leaving it in errno, so fail can't be used.
    if (error)
        throw std::system_error(error, std::generic_category(), "the game's process doesn't start");
}

GameProcess::~GameProcess()
{
    close(m_channel);
    // After waitForEnd the number is -1. The system may have given the old one to another process,
    // which mustn't be killed.
    if (m_process <= 0)
        return;
    kill(m_process, SIGKILL);
    waitpid(m_process, nullptr, 0);
}

std::string GameProcess::call(Function function, const std::string& arguments)
{
    Message{reinterpret_cast<int64_t>(function) - place(), arguments}.sendTo(m_channel);
    Message answer;
    if (!answer.receiveFrom(m_channel))
        throw std::runtime_error("the game has ended: " + waitForEnd());
    if (answer.number)
        throw std::runtime_error(answer.bytes);
    return answer.bytes;
}

std::string GameProcess::waitForEnd()
{
    // Only the sending half is closed. The game then finds no further message, and serve leaves
    // its loop and returns.
    shutdown(m_channel, SHUT_WR);
    int status = 0;
    // The number is given up before the wait, so a process is waited for once and the destructor
    // leaves it alone.
    const int process = std::exchange(m_process, -1);
    if (process <= 0 || waitpid(process, &status, 0) != process)
        return "it had ended before";
    if (WIFSIGNALED(status))
        return std::string("it was ended by the signal ") + strsignal(WTERMSIG(status));
    return WEXITSTATUS(status) ? "its exit status was " + std::to_string(WEXITSTATUS(status)) : "";
}

int GameProcess::serve(int argc, char** argv)
{
    if (argc < 6)
        return 2;
    // The flag was lost on the way here; with it, programs that the game starts don't inherit the
    // channel.
    fcntl(channelInGame, F_SETFD, FD_CLOEXEC);
    Hands hands({argv[2], argv[3], argv[4], {}, {}}, PlayTime::open(argv[5]));
    Message message;
    while (message.receiveFrom(channelInGame))
    {
        try
        {
            const auto function = reinterpret_cast<Function>(message.number + place());
            message = {0, function(message.bytes)};
            hands.waitForWork(); // what the play changes next, as at its server, mustn't meet it half done
        }
        catch (const std::exception& problem)
        {
            // An exception ends this call alone, and the loop serves the next one. Work that never
            // ends is reported this way too, in place of the result.
            message = {1, problem.what()};
        }
        message.sendTo(channelInGame);
    }
    return 0;
}
