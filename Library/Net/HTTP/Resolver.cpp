/*
 * Looks up host names with c-ares on the calling thread. lookUp opens a channel, starts one query
 * and drives it with poll until nothing is pending or the caller's test says it is too late. The
 * answer comes through a callback that fills lookUp's own list. On Android, initResolver hands the
 * library the Java machine and the connectivity service.
 */
#include "Library/Net/HTTP/Resolver.h"

#include "Engine/Platform/Java.h"
#include "Library/Platform/JNIEnvPtr.h"

#include <ares.h>
#include <arpa/inet.h>
#include <poll.h>

namespace Zentik
{
namespace
{
/// What a phone answers questions about its networks with; a desktop has none. It lives as long as the call.
jobject findConnectivityService(engine::java::StaticCall& getContext)
{
    jvalue context{};
    if (!getContext || !getContext.run(nullptr, context) || !context.l)
        return nullptr;
    JNIEnv* const java = getContext.environment();
    const jclass type = java->GetObjectClass(context.l);
    const jfieldID name = java->GetStaticFieldID(type, "CONNECTIVITY_SERVICE", "Ljava/lang/String;");
    // A failed field lookup leaves a Java exception pending, and most JNI calls aren't allowed
    // then, so each step runs only if the one before it worked.
    const jmethodID getService =
        name ? java->GetMethodID(type, "getSystemService", "(Ljava/lang/String;)Ljava/lang/Object;") : nullptr;
    const jobject service =
        getService ? java->CallObjectMethod(context.l, getService, java->GetStaticObjectField(type, name)) : nullptr;
    // One check covers the field, the method and the call, since a failure in any of them shows as
    // a pending exception. It must be cleared before Java is used again.
    if (!java->ExceptionCheck())
        return service;
    java->ExceptionClear();
    return nullptr;
}

/// Only the library for phones wants to know.
int tellResolver([[maybe_unused]] jobject connectivityService)
{
#ifdef __ANDROID__
    ares_library_init_jvm(engine::java::getMachine());
    if (connectivityService)
        ares_library_init_android(connectivityService);
    // Without the service this is an error, unless an earlier call has supplied it.
    return ares_library_android_initialized();
#else
    return ARES_SUCCESS;
#endif
}

// The answer is null when the query failed or was cut short, and then nothing is added.
void takeAddresses(void* addresses, int, int, ares_addrinfo* answer)
{
    for (const ares_addrinfo_node* node = answer ? answer->nodes : nullptr; node; node = node->ai_next)
    {
        // The address bytes lie at different places in the two structures, so the family decides
        // which one is read.
        const void* const bytes =
            node->ai_family == AF_INET6
                ? static_cast<const void*>(&reinterpret_cast<sockaddr_in6*>(node->ai_addr)->sin6_addr)
                : &reinterpret_cast<sockaddr_in*>(node->ai_addr)->sin_addr;
        char text[INET6_ADDRSTRLEN] = "";
        if (inet_ntop(node->ai_family, bytes, text, sizeof(text)))
            static_cast<std::vector<std::string>*>(addresses)->push_back(text);
    }
    // The callback owns the answer and has to free it.
    ares_freeaddrinfo(answer);
}

constexpr int longestNap = 100; ///< milliseconds between two looks at whether it is too late

/// Until every question is answered or too old.
void wait(ares_channel channel, const std::function<bool()>& isTooLate)
{
    while (!isTooLate())
    {
        ares_socket_t sockets[ARES_GETSOCK_MAXNUM];
        const unsigned wanted = static_cast<unsigned>(ares_getsock(channel, sockets, ARES_GETSOCK_MAXNUM));
        std::vector<pollfd> polled;
        for (unsigned i = 0; i < ARES_GETSOCK_MAXNUM; ++i)
        {
            const int events =
                (ARES_GETSOCK_READABLE(wanted, i) ? POLLIN : 0) | (ARES_GETSOCK_WRITABLE(wanted, i) ? POLLOUT : 0);
            if (events)
                polled.push_back({sockets[i], static_cast<short>(events), 0});
        }
        // No socket to watch means that no query is pending. This is the usual way out, also when
        // the answer came without asking a server.
        if (polled.empty())
            return;

        // The wait is the shorter of 100 milliseconds and the time to the next c-ares timeout, so
        // isTooLate is asked again soon even when servers are silent.
        timeval most{0, longestNap * 1000};
        const timeval* const left = ares_timeout(channel, &most, &most);
        // The added millisecond makes up for rounding down: with 400 microseconds left, poll would
        // get 0 and the loop would spin.
        poll(polled.data(), polled.size(), static_cast<int>(left->tv_sec * 1000 + left->tv_usec / 1000 + 1));
        // Errors and hang-ups count as readable, so that c-ares meets them when it reads. The call
        // is needed for quiet sockets too, because it also handles queries that have timed out.
        for (const pollfd& socket : polled)
            ares_process_fd(channel, socket.revents & ~POLLOUT ? socket.fd : ARES_SOCKET_BAD,
                            socket.revents & POLLOUT ? socket.fd : ARES_SOCKET_BAD);
    }
}
}

int initResolver()
{
    engine::java::StaticCall getContext(nativeUtils, "getContext", "()Landroid/content/Context;");
    return tellResolver(findConnectivityService(getContext));
}

std::vector<std::string> lookUp(const std::string& host, const std::string& servers,
                                const std::function<bool()>& isTooLate)
{
    std::vector<std::string> addresses;
    ares_channel channel = nullptr;
    ares_options options{};
    options.timeout = 2000; // milliseconds, and twice as many for the second try
    options.tries = 2;
    if (ares_init_options(&channel, &options, ARES_OPT_TIMEOUTMS | ARES_OPT_TRIES))
        return addresses;
    // Zero means success here; a server list that can't be read leaves the result empty.
    if (!ares_set_servers_ports_csv(channel, servers.c_str()))
    {
        ares_addrinfo_hints hints{};
        hints.ai_family = AF_UNSPEC;
        ares_getaddrinfo(channel, host.c_str(), nullptr, &hints, &takeAddresses, &addresses);
        wait(channel, isTooLate);
    }
    // A query that is still open ends here and calls takeAddresses once more, so the list must
    // outlive the channel.
    ares_destroy(channel);
    return addresses;
}
}
