#include "Framework/Messaging/Rtm/ProtocolException.h"

#include <iterator>

namespace rtm
{
TProtocolException::TProtocolException(TProtocolExceptionType type, std::string message)
    : m_type(type), m_message(std::move(message))
{
}

const char* TProtocolException::what() const noexcept
{
    static constexpr const char* texts[] = {"TProtocolException: Unknown protocol exception",
                                            "TProtocolException: Invalid data",
                                            "TProtocolException: Negative size",
                                            "TProtocolException: Exceeded size limit",
                                            "TProtocolException: Invalid version",
                                            "TProtocolException: Not implemented",
                                            "TProtocolException: Missing required field"};
    return m_message.empty() ? texts[static_cast<int>(m_type)] : m_message.c_str();
}

const char* TApplicationException::what() const noexcept
{
    static constexpr const char* texts[] = {"TApplicationException: Unknown application exception",
                                            "TApplicationException: Unknown method",
                                            "TApplicationException: Invalid message type",
                                            "TApplicationException: Wrong method name",
                                            "TApplicationException: Bad sequence identifier",
                                            "TApplicationException: Missing result",
                                            "TApplicationException: Internal error",
                                            "TApplicationException: Protocol error",
                                            "TApplicationException: Invalid transform",
                                            "TApplicationException: Invalid protocol",
                                            "TApplicationException: Unsupported client type",
                                            "TApplicationException: Loadshedding",
                                            "TApplicationException: Timeout",
                                            "TApplicationException: Injected failure"};
    if (!message.empty())
        return message.c_str();
    if (type < 0 || type >= static_cast<int32_t>(std::size(texts)))
        return "TApplicationException: (Invalid exception type)";
    return texts[type];
}
}
