/*
 * Serves HTTP, and HTTPS when an authority file is given, on the loopback address from one
 * libevent loop in its own thread. Each request passes through handle(), which lets choose() find
 * a reply: a preset answer, else one from the farm's rules, else a file. The reply may then be
 * edited and packed, and waits in a list until its timer lets send() write it out. Other threads
 * share only the presets, the chooser and the record of requests with the loop, all under one
 * mutex, and an atomic byte count. The constructor sets everything up before it starts the thread,
 * and the destructor ends the thread before it touches what the loop used.
 */
#include "Host/GameServer.h"

#include "Host/FarmKeeper.h"
#include "Host/TestAuthority.h"

#include <event2/buffer.h>
#include <event2/bufferevent_ssl.h>
#include <event2/event.h>
#include <event2/http.h>
#include <event2/keyvalq_struct.h>
#include <event2/thread.h>
#include <openssl/ssl.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <csignal>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <limits>
#include <list>
#include <mutex>
#include <netinet/tcp.h>
#include <sstream>
#include <stdexcept>
#include <thread>
#include <utility>
#include <zlib.h>

namespace fs = std::filesystem;

namespace
{
constexpr const char* address = "127.0.0.1";

// Carries a C library's release function in the type, so that a unique_ptr needs no room for a
// function pointer and calls the right one by itself.
template <auto free> struct Free
{
    template <class T> void operator()(T* object) const { free(object); }
};

/// An answer with nothing left open.
struct Reply
{
    int status = HTTP_OK;
    std::string body{};
    std::map<std::string, std::string> headers{};
    int delay = 0;
    GameServer::Ending ending = GameServer::Ending::Whole;
};

// Drains the request's buffer, so a second call for the same request would give an empty text.
// handle() therefore calls it once and passes the copy on.
std::string takeBody(evhttp_request* request)
{
    evbuffer* const buffer = evhttp_request_get_input_buffer(request);
    std::string body(evbuffer_get_length(buffer), '\0');
    evbuffer_remove(buffer, body.data(), body.size());
    return body;
}

// Names are lowered because HTTP ignores their case, while the look-ups for "range" and
// "accept-encoding" compare exactly. Of a header that comes twice, the last value stays.
std::map<std::string, std::string> readHeaders(evhttp_request* request)
{
    std::map<std::string, std::string> headers;
    for (const evkeyval* header = evhttp_request_get_input_headers(request)->tqh_first; header;
         header = header->next.tqe_next)
    {
        std::string name = header->key;
        for (char& c : name)
            c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
        headers[name] = header->value;
    }
    return headers;
}

// Gives an empty form for a null text, as for a URL without a query, and for one that libevent
// can't parse. Names that occur repeatedly keep all their values, which lists such as "ids[]"
// need.
FarmKeeper::Form readForm(const char* text)
{
    FarmKeeper::Form form;
    evkeyvalq pairs{};
    if (!text || evhttp_parse_query_str(text, &pairs))
        return form;
    for (const evkeyval* pair = pairs.tqh_first; pair; pair = pair->next.tqe_next)
        form.emplace(pair->key, pair->value);
    evhttp_clear_headers(&pairs);
    return form;
}

/// What one of our programs is asked for. Its name is the "action" of a form, or the method that a gateway's document
/// begins with.
FarmKeeper::Question readTask(const FarmKeeper::Form& query, const std::string& body)
{
    // A document may come in the parameter "req" instead of the body; then the body isn't looked
    // at.
    const auto request = query.find("req");
    FarmKeeper::Question task = {"", request == query.end() ? body : request->second, query};
    rapidjson::Document document;
    // The iterative parser keeps its state on the heap, so deeply nested input can't exhaust the
    // thread's stack.
    document.Parse<rapidjson::kParseIterativeFlag>(task.document.data(), task.document.size());
    if (document.HasParseError() || !document.IsObject())
    {
        // What isn't a JSON object is taken for a form, and its parameters join those of the
        // query. The document is emptied, so that a rule finds either a document or a form there,
        // not the same text as both.
        task.form.merge(readForm(task.document.c_str()));
        task.document.clear();
    }
    else if (document.HasMember("data") && document["data"].IsArray() && !document["data"].Empty())
    {
        // A document {"data": ["getGift", 5]} gives the name "getGift". If the first element is no
        // string, the name stays empty.
        const rapidjson::Value& method = document["data"][0];
        task.name = method.IsString() ? method.GetString() : "";
    }
    // Looked up after the merge, so an action counts from the query as well as from the body, and
    // it wins over a method in the document.
    const auto action = task.form.find("action");
    if (action != task.form.end())
        task.name = action->second;
    return task;
}

/// Without scheme and host, which stand there when the client takes this server for a proxy.
std::string withoutHost(const std::string& url)
{
    const size_t host = url.find("://");
    const size_t path = host == url.npos ? 0 : url.find('/', host + 3);
    return path == url.npos ? "/" : url.substr(path);
}

const char* typeOf(const fs::path& file)
{
    static const std::map<std::string, const char*> types = {
        {".json", "application/json"}, {".png", "image/png"},  {".jpg", "image/jpeg"}, {".gif", "image/gif"},
        {".zip", "application/zip"},   {".html", "text/html"}, {".txt", "text/plain"}, {".xml", "text/xml"}};
    const auto type = types.find(file.extension());
    return type == types.end() ? "application/octet-stream" : type->second;
}

void replaceAll(std::string& text, const std::string& mark, const std::string& value)
{
    // Goes on behind the inserted value, so a value that contains the mark is not replaced again
    // and the loop ends.
    for (size_t at = text.find(mark); at != text.npos; at = text.find(mark, at + value.size()))
        text.replace(at, mark.size(), value);
}

std::string httpDate(const fs::path& file)
{
    // The file clock has an epoch of its own, so the time is converted to the system's before it
    // is cut to whole seconds.
    const auto time = std::chrono::file_clock::to_sys(fs::last_write_time(file));
    const std::time_t seconds = std::chrono::system_clock::to_time_t(std::chrono::floor<std::chrono::seconds>(time));
    char text[64] = "";
    tm parts{};
    std::strftime(text, sizeof(text), "%a, %d %b %Y %H:%M:%S GMT", gmtime_r(&seconds, &parts));
    return text;
}

std::string gzip(const std::string& text)
{
    // Added to the window bits, 16 makes zlib write a gzip header and trailer instead of its own,
    // as "Content-Encoding: gzip" promises.
    constexpr int gzipHeader = 16;
    z_stream stream{};
    deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, MAX_WBITS + gzipHeader, MAX_MEM_LEVEL, Z_DEFAULT_STRATEGY);
    // deflateBound() gives the largest size the result can have, so a single deflate() with
    // Z_FINISH completes it. The text is cut to the real length afterwards.
    std::string packed(deflateBound(&stream, text.size()), '\0');
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
    stream.avail_in = static_cast<uInt>(text.size());
    stream.next_out = reinterpret_cast<Bytef*>(packed.data());
    stream.avail_out = static_cast<uInt>(packed.size());
    deflate(&stream, Z_FINISH);
    packed.resize(stream.total_out);
    deflateEnd(&stream);
    return packed;
}

/// Packs what is worth it, as servers do.
void pack(Reply& reply, const GameServer::Request& request)
{
    // A JSON body of 999 bytes goes out plain, one of 1000 is packed. A partial answer has the
    // status 206 and so stays plain: its range counts bytes of the unpacked text. Answers that are
    // to be cut stay plain as well.
    constexpr size_t smallest = 1000;
    const auto accepted = request.headers.find("accept-encoding");
    const bool isText = reply.headers["Content-Type"] == "application/json";
    if (accepted == request.headers.end() || accepted->second.find("gzip") == std::string::npos || !isText ||
        reply.status != HTTP_OK || reply.ending != GameServer::Ending::Whole || reply.body.size() < smallest)
        return;
    reply.body = gzip(reply.body);
    reply.headers["Content-Encoding"] = "gzip";
}

/// Leaves out what the client has already.
void applyRange(Reply& reply, const std::string& range)
{
    // Of 250 bytes, "bytes=100-" leaves out the first 100 and announces "bytes 100-249/250". Other
    // units are ignored, and the whole body goes out.
    const std::string unit = "bytes=";
    if (!range.starts_with(unit))
        return;
    const size_t start = std::strtoull(range.c_str() + unit.size(), nullptr, 10);
    const size_t size = reply.body.size();
    // A client that has everything already asks from the end on and gets 416. This also covers the
    // empty body, so size - 1 below can't wrap around.
    if (start >= size)
    {
        reply.status = 416;
        return;
    }
    reply.body.erase(0, start);
    reply.status = 206;
    reply.headers["Content-Range"] =
        "bytes " + std::to_string(start) + "-" + std::to_string(size - 1) + "/" + std::to_string(size);
}
}

// Members are destroyed from the last to the first, so their order matters: the timers and both
// HTTP servers go before the event base they belong to, and the authority outlives the HTTPS
// server that uses its context.
struct GameServer::State
{
    /// A request that waits for its answer.
    struct Pending
    {
        State* server;
        evhttp_request* request;
        Reply reply;
        int64_t due; ///< on the server's clock, when the answer goes out
        // Points back to this object through its argument. Requests therefore live in a std::list,
        // which doesn't move its elements when others come or go.
        std::unique_ptr<event, Free<event_free>> timer{};
    };

    explicit State(const Options& options);
    ~State();

    std::string listen(evhttp* http, const char* scheme, int port);
    int64_t now() const;
    void handle(evhttp_request* request);
    void hold(Pending& waiting);
    void tellHeld() const;
    Reply choose(const Request& request, const std::string& path, const FarmKeeper::Form& query);
    std::optional<Answer> takeAnswer(const Request& request, const std::string& path);
    Reply reply(const Request& request, const std::string& path, const FarmKeeper::Form& query);
    Reply readFile(const Request& request, const std::string& path, const std::string& task = {});
    std::string requestsAsJson();
    void send(evhttp_request* request, const Reply& reply);

    const std::string folder;
    const std::string messaging;
    const std::function<int64_t()> clock;
    const std::function<void(const std::string&, std::string&)> edit;
    const std::function<bool(const std::string&)> mayAnswer;
    const std::function<void(int, int64_t)> onHold;
    // Atomic rather than guarded, since the loop adds to it after the lock is released while other
    // threads read it.
    std::atomic<int64_t> sentBytes = 0;
    std::string url;
    std::string secureUrl;
    std::unique_ptr<FarmKeeper> farm; ///< asked by the thread only
    std::unique_ptr<TestAuthority> authority;
    std::unique_ptr<event_base, Free<event_base_free>> base;
    std::unique_ptr<evhttp, Free<evhttp_free>> http;
    std::unique_ptr<evhttp, Free<evhttp_free>> https;
    std::list<Pending> pending; ///< touched by the thread only
    std::thread thread;

    std::mutex lock; ///< guards what follows
    std::map<std::string, Answer> answers;
    std::function<std::optional<Answer>(const Request&)> chooseAnswer;
    std::vector<Request> requests;
};

// Anything here may throw before the thread exists; then the members made so far clean up after
// themselves and nothing has to be joined.
GameServer::State::State(const Options& options)
    : folder(options.folder), messaging(options.messaging), clock(options.clock), edit(options.edit),
      mayAnswer(options.mayAnswer), onHold(options.onHold)
{
    std::signal(SIGPIPE, SIG_IGN); // clients may hang up
    // Must come before the event base is made: only then does the base get locks, which the
    // destructor needs to end the loop from another thread.
    evthread_use_pthreads();
    base.reset(event_base_new());
    http.reset(evhttp_new(base.get()));
    url = listen(http.get(), "http", options.port);
    if (!options.authorityFile.empty())
    {
        authority = std::make_unique<TestAuthority>(options.authorityFile);
        https.reset(evhttp_new(base.get()));
        evhttp_set_bevcb(
            https.get(),
            [](event_base* base, void* context)
            {
                // The socket is -1 because libevent puts the accepted one in later. The connection
                // owns it, and closes it together with its TLS state when it is freed.
                bufferevent* const connection =
                    bufferevent_openssl_socket_new(base, -1, SSL_new(static_cast<SSL_CTX*>(context)),
                                                   BUFFEREVENT_SSL_ACCEPTING, BEV_OPT_CLOSE_ON_FREE);
                // Clients that hang up without the closing TLS message count as having ended
                // normally, not as an error.
                bufferevent_openssl_set_allow_dirty_shutdown(connection, 1);
                return connection;
            },
            authority->getServerContext());
        secureUrl = listen(https.get(), "https", options.securePort);
    }
    if (!options.farm.empty())
    {
        // The server's clock counts milliseconds, the rules count seconds.
        const auto time = [this] { return now() / 1000; };
        // The empty request has no "range" header, so the rules get the whole file with its marks
        // replaced. A missing file gives the empty body that FarmKeeper expects. The addresses
        // must be known by now, since they are put in for the marks.
        const auto read = [this](const std::string& path) { return readFile({}, "/" + path).body; };
        farm = std::make_unique<FarmKeeper>(FarmKeeper::Options{folder, options.farm, options.farmChanges, time, read});
    }
    // Started last, when all that the loop uses is in place. The flag keeps the loop running even
    // while there is no event to wait for.
    thread = std::thread([this] { event_base_loop(base.get(), EVLOOP_NO_EXIT_ON_EMPTY); });
}

GameServer::State::~State()
{
    // Unlike a break, this also ends a loop that hasn't begun yet.
    event_base_loopexit(base.get(), nullptr);
    // From here on nothing else uses the pending requests, so this thread may touch them without a
    // lock.
    thread.join();
    // Covers delayed answers as well as those with Ending::None, which stay in the list until now
    // because no timer ever removes them.
    for (const Pending& waiting : pending)
        evhttp_send_reply(waiting.request, HTTP_SERVUNAVAIL, nullptr, nullptr);
    pending.clear();
}

std::string GameServer::State::listen(evhttp* server, const char* scheme, int port)
{
    evhttp_bound_socket* const bound = evhttp_bind_socket_with_handle(server, address, static_cast<ev_uint16_t>(port));
    if (!bound)
        throw std::runtime_error("can't listen on port " + std::to_string(port));
    evhttp_set_gencb(
        server, [](evhttp_request* request, void* self) { static_cast<State*>(self)->handle(request); }, this);

    // All connections inherit it: the end of an answer goes out without waiting for the client's word on the beginning.
    const int socket = evhttp_bound_socket_get_fd(bound);
    const int yes = 1;
    setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));

    // With port 0 the system picks a free one, so the URL is made from the port that the socket
    // really has. It ends with "/", which "{{host}}" cuts off again.
    sockaddr_in name{};
    socklen_t size = sizeof(name);
    getsockname(socket, reinterpret_cast<sockaddr*>(&name), &size);
    return std::string(scheme) + "://" + address + ":" + std::to_string(ntohs(name.sin_port)) + "/";
}

int64_t GameServer::State::now() const
{
    using namespace std::chrono;
    // Milliseconds since 1970 in both cases.
    return clock ? clock() : duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

void GameServer::State::handle(evhttp_request* request)
{
    static const std::map<int, const char*> methods = {
        {EVHTTP_REQ_GET, "GET"}, {EVHTTP_REQ_POST, "POST"}, {EVHTTP_REQ_PUT, "PUT"}, {EVHTTP_REQ_HEAD, "HEAD"}};
    // A command that isn't in the table is recorded as "?" but answered like the others.
    const auto method = methods.find(evhttp_request_get_command(request));
    const evhttp_uri* const uri = evhttp_request_get_evhttp_uri(request);
    // The 0 leaves a "+" in the path as it is; only %XX is decoded. libevent allocates the text
    // with malloc, hence free().
    const std::unique_ptr<char, Free<std::free>> path(evhttp_uridecode(evhttp_uri_get_path(uri), 0, nullptr));
    const Request asked = {method == methods.end() ? "?" : method->second, withoutHost(evhttp_request_get_uri(request)),
                           readHeaders(request), takeBody(request), now()};

    const FarmKeeper::Form query = readForm(evhttp_uri_get_query(uri));
    Reply reply = choose(asked, path.get(), query);
    // Runs before packing, so the function sees plain text rather than gzip. The name is read
    // again from the query and body, which gives for instance "/mobile.php getGift"; without a
    // name the text ends with the blank.
    if (edit)
        edit(path.get() + (" " + readTask(query, asked.body).name), reply.body);
    pack(reply, asked);
    // The largest number stands for never: tellHeld() counts such an answer as held, but it
    // doesn't come before any real time.
    const int64_t due = reply.ending == Ending::None ? std::numeric_limits<int64_t>::max() : now() + reply.delay;
    // Put into the list before hold() is called, because the timer keeps the address of the
    // element and not of a local copy.
    pending.push_back({this, request, std::move(reply), due});
    tellHeld();
    hold(pending.back());
}

/// Answers later, since a connection can't be cut while its request is handled.
void GameServer::State::hold(Pending& waiting)
{
    if (waiting.reply.ending == Ending::None)
        return;
    // Checks again when the timer fires, since the time may not have come by the server's clock,
    // or mayAnswer may refuse; then the same timer is set once more.
    const auto goOn = [](evutil_socket_t, short, void* argument)
    {
        auto* const waiting = static_cast<Pending*>(argument);
        State* const server = waiting->server;
        const std::string url = withoutHost(evhttp_request_get_uri(waiting->request));
        if (waiting->due > server->now() || (server->mayAnswer && !server->mayAnswer(url)))
            return server->hold(*waiting);
        // This answer is due by now, so it no longer counts as held although it is still in the
        // list.
        server->tellHeld();
        server->send(waiting->request, waiting->reply);
        // Destroys the element and the timer whose callback this is. Nothing may use `waiting`
        // afterwards, so it stands last. Comparing addresses picks exactly this one.
        server->pending.remove_if([=](const Pending& other) { return &other == waiting; });
    };
    // The timer fires once for each event_add(), so a repeated wait needs no new event.
    const bool isAgain = waiting.timer != nullptr;
    if (!isAgain)
        waiting.timer.reset(event_new(base.get(), -1, 0, goOn, &waiting));
    // Another clock than the machine's may jump ahead at any moment.
    const int64_t pause = clock ? isAgain : std::clamp<int64_t>(waiting.due - now(), 0, waiting.reply.delay);
    // A pause of 1500 ms becomes 1 second and 500000 microseconds.
    const timeval delay = {pause / 1000, pause % 1000 * 1000};
    event_add(waiting.timer.get(), &delay);
}

void GameServer::State::tellHeld() const
{
    if (!onHold)
        return;
    int held = 0;
    int64_t next = std::numeric_limits<int64_t>::max();
    const int64_t time = now();
    // With answers due at 100, 300 and 500 and the time 200, this reports 2 held and 300 as the
    // next. With none held, or only such as never come, the next is the largest number.
    for (const Pending& waiting : pending)
    {
        if (waiting.due <= time)
            continue;
        ++held;
        next = std::min(next, waiting.due);
    }
    onHold(held, next);
}

Reply GameServer::State::choose(const Request& request, const std::string& path, const FarmKeeper::Form& query)
{
    const auto get = [&](const char* name) { return query.contains(name) ? query.find(name)->second : std::string(); };
    // Stands before the lock because requestsAsJson() takes it itself, and a std::mutex can't be
    // locked twice by one thread.
    if (path == "/_requests")
        return {HTTP_OK, requestsAsJson(), {{"Content-Type", "application/json"}}};
    // Held until the reply is found, so also while the function from answerEach() or a rule of the
    // farm runs. That function must not call answer(), answerEach() or takeRequests(), which would
    // wait for this lock forever.
    const std::scoped_lock guard(lock);
    if (path == "/_answer")
    {
        // Starts from a fresh answer, so nothing remains of an earlier one for this path. Without
        // a "path" it is stored under "", which stands for all others.
        Answer& answer = answers[get("path")] = {};
        if (query.contains("status"))
            answer.status = std::atoi(get("status").c_str());
        // An empty body means that none was given, so the usual one is used. An empty answer can't
        // be set this way, but answer() can do it.
        if (!request.body.empty())
            answer.body = request.body;
        answer.delay = std::atoi(get("delay").c_str());
        answer.ending = get("ending") == "cut" ? Ending::Cut : get("ending") == "none" ? Ending::None : Ending::Whole;
        answer.times = query.contains("times") ? std::atoi(get("times").c_str()) : -1;
        return {};
    }

    // Only real requests are recorded; both control paths have returned by now.
    requests.push_back(request);
    const std::optional<Answer> answer = takeAnswer(request, path);
    if (!answer)
        return this->reply(request, path, query);
    // With a body of its own the answer doesn't ask the farm, so no rule runs. Without one the
    // rule does run and may change the farm, even if the client then sees another status, such as
    // 500.
    Reply reply = answer->body ? Reply{HTTP_OK, *answer->body} : this->reply(request, path, query);
    reply.status = answer->status.value_or(reply.status);
    for (const auto& [name, value] : answer->headers)
        reply.headers[name] = value;
    reply.delay = answer->delay;
    reply.ending = answer->ending;
    return reply;
}

/// What somebody wants to be answered here, if anybody does.
std::optional<GameServer::Answer> GameServer::State::takeAnswer(const Request& request, const std::string& path)
{
    // The answer for all others is used only if the path has no entry. An entry whose times are
    // used up still counts as one, so its path goes on to the chooser and not to the entry "".
    const auto found = answers.contains(path) ? answers.find(path) : answers.find("");
    if (found == answers.end() || found->second.times == 0)
        return chooseAnswer ? chooseAnswer(request) : std::nullopt;
    // With times = 2 two requests get this answer; the third finds 0 and is answered as usual. A
    // negative number isn't counted down and so lasts. The caller must hold the lock.
    if (found->second.times > 0)
        --found->second.times;
    return found->second;
}

/// The farm's rules answer what they know, the files all else.
Reply GameServer::State::reply(const Request& request, const std::string& path, const FarmKeeper::Form& query)
{
    // Declared outside the try block so that the message can name the task. While it has no name,
    // the path stands in for it.
    FarmKeeper::Question task;
    try
    {
        if (!path.ends_with(".php"))
            return readFile(request, path);
        task = readTask(query, request.body);
        if (const std::optional<std::string> answer = farm ? farm->answer(task) : std::nullopt)
            return {HTTP_OK, *answer, {{"Content-Type", "application/json"}}};
        return readFile(request, path, task.name);
    }
    catch (const std::exception& error)
    {
        std::cerr << "Game server: " << (task.name.empty() ? path : task.name) << ": " << error.what() << '\n';
        return {HTTP_INTERNAL, error.what()};
    }
}

Reply GameServer::State::readFile(const Request& request, const std::string& path, const std::string& task)
{
    const Reply missing = {HTTP_NOTFOUND};
    if (path.find("..") != path.npos)
        return missing;
    fs::path file = folder + path;
    if (fs::is_directory(file))
    {
        // "/mobile.php" with the task "getGift" leads to "mobile.php/getGift.json". A name with a
        // "/" could lead into another folder, so it is replaced by "default".
        const bool isPlainName = !task.empty() && task.find('/') == task.npos;
        file /= (isPlainName ? task : "default") + ".json";
    }
    // What has no file of its own is answered by the nearest folder.
    for (fs::path above = file.parent_path(); !fs::exists(file) && above.string().size() > folder.size();
         above = above.parent_path())
        if (fs::exists(above / "default.json"))
            file = above / "default.json";
    std::ifstream in(file, std::ios::binary);
    // Opening alone isn't enough of a test, since a directory can be opened as a stream on some
    // systems.
    if (!fs::is_regular_file(file) || !in)
        return missing;

    std::ostringstream bytes;
    bytes << in.rdbuf();
    Reply reply = {HTTP_OK, bytes.str(), {{"Content-Type", typeOf(file)}, {"Last-Modified", httpDate(file)}}};
    if (file.extension() == ".json")
    {
        replaceAll(reply.body, "{{server}}", url);
        replaceAll(reply.body, "{{host}}", url.substr(0, url.size() - 1));
        replaceAll(reply.body, "{{messaging}}", messaging);
        replaceAll(reply.body, "{{time}}", std::to_string(now() / 1000));
        // Taken from the path that was asked for, even if a default.json answers. "/x/en-12.json"
        // gives "en"; a name without "-" is used whole.
        const std::string asked = fs::path(path).stem();
        replaceAll(reply.body, "{{edition}}", asked.substr(0, asked.rfind('-')));
    }
    // Comes after the marks are replaced, so that offsets and total size count the bytes the
    // client really receives.
    if (request.headers.contains("range"))
        applyRange(reply, request.headers.at("range"));
    return reply;
}

std::string GameServer::State::requestsAsJson()
{
    // Swapped out under the lock and written after it, so other threads don't wait for the JSON.
    // Each request is thus reported once, here or by takeRequests().
    std::vector<Request> taken;
    {
        const std::scoped_lock guard(lock);
        taken.swap(requests);
    }
    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    writer.StartArray();
    for (const Request& request : taken)
    {
        writer.StartObject();
        writer.Key("method");
        writer.String(request.method.c_str());
        writer.Key("url");
        writer.String(request.url.c_str());
        writer.Key("body");
        writer.String(request.body.data(), static_cast<unsigned>(request.body.size()));
        writer.EndObject();
    }
    writer.EndArray();
    return text.GetString();
}

void GameServer::State::send(evhttp_request* request, const Reply& reply)
{
    const std::unique_ptr<evbuffer, Free<evbuffer_free>> body(evbuffer_new());
    evkeyvalq* const headers = evhttp_request_get_output_headers(request);
    for (const auto& [name, value] : reply.headers)
        evhttp_add_header(headers, name.c_str(), value.c_str());
    // If the client has hung up there is no connection left to cut, so this ordinary way lets
    // libevent dispose of the request. The count takes the body as it goes out, packed or not;
    // answers that are cut add nothing.
    if (reply.ending == Ending::Whole || !evhttp_request_get_connection(request))
    {
        evbuffer_add(body.get(), reply.body.data(), reply.body.size());
        sentBytes += static_cast<int64_t>(reply.body.size());
        evhttp_send_reply(request, reply.status, nullptr, body.get());
        return;
    }

    const size_t half = reply.body.size() / 2;
    // A body of 0 or 1 bytes has no first half to send, so the connection ends before any answer.
    if (!half)
    {
        evhttp_connection_free(evhttp_request_get_connection(request));
        return;
    }
    evbuffer_add(body.get(), reply.body.data(), half);
    // Of 10 bytes 5 are sent while 11 are promised, so the client can tell that the end is
    // missing. Having a length also keeps libevent from sending in chunks, which would change the
    // bytes on the wire.
    evhttp_add_header(headers, "Content-Length", std::to_string(reply.body.size() + 1).c_str());
    evhttp_send_reply_start(request, reply.status, nullptr);
    // The connection is freed only when the half has been written; doing it right here would throw
    // the half away.
    evhttp_send_reply_chunk_with_cb(
        request, body.get(), [](evhttp_connection* connection, void*) { evhttp_connection_free(connection); }, nullptr);
}

GameServer::GameServer(const Options& options) : m(std::make_unique<State>(options)) {}

GameServer::~GameServer() = default;

const std::string& GameServer::getUrl() const
{
    // Needs no lock: it is set before the thread starts and doesn't change afterwards. The
    // reference is good for as long as the server lives.
    return m->url;
}

const std::string& GameServer::getSecureUrl() const
{
    return m->secureUrl;
}

void GameServer::answer(const std::string& path, const Answer& answer)
{
    const std::scoped_lock guard(m->lock);
    // Replaces an earlier answer for the path together with what was left of its count.
    m->answers[path] = answer;
}

void GameServer::answerEach(std::function<std::optional<Answer>(const Request&)> choose)
{
    const std::scoped_lock guard(m->lock);
    m->chooseAnswer = std::move(choose);
}

int64_t GameServer::getSentBytes() const
{
    return m->sentBytes;
}

std::vector<GameServer::Request> GameServer::takeRequests()
{
    const std::scoped_lock guard(m->lock);
    return std::exchange(m->requests, {});
}
