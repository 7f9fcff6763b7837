#pragma once

#include <cstdint>
#include <exception>
#include <string>
#include <tuple>

namespace rtm
{
/// The base of all errors of the messaging protocol.
class TException : public std::exception
{
};

enum class TProtocolExceptionType
{
    Unknown,
    InvalidData,
    NegativeSize,
    SizeLimit,
    BadVersion,
    NotImplemented,
    MissingRequiredField
};

/// Received data that breaks the protocol.
class TProtocolException : public TException
{
public:
    explicit TProtocolException(TProtocolExceptionType type, std::string message = {});

    TProtocolExceptionType getType() const { return m_type; }
    const char* what() const noexcept override;

private:
    TProtocolExceptionType m_type;
    std::string m_message;
};

enum class TApplicationExceptionType : int32_t
{
    Unknown,
    UnknownMethod,
    InvalidMessageType,
    WrongMethodName,
    BadSequenceId,
    MissingResult,
    InternalError,
    ProtocolError,
    InvalidTransform,
    InvalidProtocol,
    UnsupportedClientType,
    Loadshedding,
    Timeout,
    InjectedFailure
};

/// A call that got no proper answer. The other side may send it as well.
class TApplicationException : public TException
{
public:
    TApplicationException() = default;
    explicit TApplicationException(TApplicationExceptionType reason, std::string text = {})
        : message(std::move(text)), type(static_cast<int32_t>(reason))
    {
    }
    const char* what() const noexcept override;

    std::string message;
    int32_t type = 0;

    static auto fields(auto& self) { return std::tie(self.message, self.type); }
};

/// The gate refused a call.
class rtmGatedException : public TException
{
public:
    const char* what() const noexcept override { return "rtmGatedException"; }

    int32_t code = 0;
    std::string reason;

    static auto fields(auto& self) { return std::tie(self.code, self.reason); }
};
}
