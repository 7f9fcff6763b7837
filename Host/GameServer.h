#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

/// The game's servers on this machine: game requests, configurations, resources and logs. It answers from a folder in
/// which files stand as in the URLs. A program such as "mobile.php" is a folder there, and the file in it is called
/// like the request's action or method. Where that is missing, the nearest folder's "default.json" answers, if it has
/// one. In JSON files "{{server}}" becomes the server's address, "{{host}}" the same without its last "/",
/// "{{messaging}}" that of the messaging service, "{{time}}" the seconds since 1970, and "{{edition}}" the edition
/// whose version document is asked for. As a proxy it answers for every host. It serves on a thread of its own; any
/// thread may call it.
///
/// From another process, "/_answer?path=/mobile.php&status=500&delay=100&ending=cut&times=2" with the answer's body, if
/// it has one, does what answer() does, and "/_requests" gives what takeRequests() gives, as JSON.
class GameServer
{
public:
    struct Options
    {
        std::string folder;
        int port = 0;       ///< 0 for any that is free
        int securePort = 0; ///< the same
        /// What clients must trust for "https"; written when the server starts. Empty for no "https".
        std::string authorityFile{};
        /// Milliseconds since 1970, for answers and their delays; the machine's time when empty. Called on any thread.
        std::function<int64_t()> clock{};
        /// The file that keeps a player's farm, see FarmKeeper. Empty: all answers come from the folder.
        std::string farm{};
        std::string messaging{};   ///< "127.0.0.1:8081", empty when there is none
        std::string farmChanges{}; ///< to the farm that a new player begins with: R"({"storage": {"2004": 4}})"
        /// May change any answer before it goes out. Gets what was asked for, such as "/mobile.php getGift", and the
        /// body. Called on the server's thread.
        std::function<void(const std::string&, std::string&)> edit{};
        /// Whether the answer for a URL, from the first "/" after the host, may go out now; it always may when empty.
        /// Called on the server's thread.
        std::function<bool(const std::string& url)> mayAnswer{};
        /// Hears how many answers are held back, and when the next one goes out. Called on the server's thread.
        std::function<void(int held, int64_t next)> onHold{};
    };
    /// Throws std::runtime_error when it can't listen.
    explicit GameServer(const Options& options);
    ~GameServer();

    /// "http://127.0.0.1:8080/" and its secure counterpart, which is empty without an authority.
    const std::string& getUrl() const;
    const std::string& getSecureUrl() const;

    struct Request
    {
        std::string method;
        std::string url;                            ///< from the first "/" after the host
        std::map<std::string, std::string> headers; ///< by lower-case names
        std::string body;
        int64_t time = 0; ///< when it came, on the server's clock
    };
    enum class Ending
    {
        Whole,
        Cut, ///< the connection ends in the middle of the body; without one, before the answer
        None ///< nothing ever comes
    };
    struct Answer
    {
        std::optional<int> status;         ///< else the file's
        std::optional<std::string> body{}; ///< the same
        std::map<std::string, std::string> headers{};
        int delay = 0; ///< milliseconds
        Ending ending = Ending::Whole;
        int times = -1; ///< how often, until the file answers again; -1 for always
    };
    /// From now on this path, as "/mobile.php", is answered so. An empty one stands for all others.
    void answer(const std::string& path, const Answer& answer);
    /// From now on this function chooses how each request is answered that has no such answer; none for the usual one.
    /// It is called on the server's thread.
    void answerEach(std::function<std::optional<Answer>(const Request&)> choose);

    /// What it was asked since the last time.
    std::vector<Request> takeRequests();
    /// How many bytes it has answered so far, without headers.
    int64_t getSentBytes() const;

private:
    struct State;
    std::unique_ptr<State> m;
};
