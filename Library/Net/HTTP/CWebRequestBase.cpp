/*
 * Holds the state of one HTTP request and the default behaviour that subclasses change. The answer
 * gathers through receive() and a failure is noted through setError(). reset() clears both before
 * another attempt, while URL, headers and POST body stay for it.
 */
#include "Library/Net/HTTP/CWebRequestBase.h"

#include "Library/Debugging/CError.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Net/HTTP/QMHttpTask.h"

namespace Zentik
{
namespace
{
/// What is longer comes as a file, or never ends.
constexpr size_t longestResponse = 64 << 20;
}

CWebRequestBase::CWebRequestBase() = default;
// Defined here, where CError is complete, because the unique_ptr needs the whole type to delete
// it.
CWebRequestBase::~CWebRequestBase() = default;

void CWebRequestBase::writeParametersPost(std::vector<char>& body)
{
    body.insert(body.end(), m_postData.begin(), m_postData.end());
}

bool CWebRequestBase::receive(const char* bytes, size_t length)
{
    // The limit is 67108864 bytes. A piece that would pass it is refused whole, and what came
    // before stays stored.
    if (m_responseData.size() + length > longestResponse)
        return false;
    appendPostData(m_responseData, bytes, length);
    return true;
}

QMHttpTask* CWebRequestBase::createTask(bool async)
{
    return new QMHttpTask(this, getPriority(), async);
}

void CWebRequestBase::setDelegate(IWebRequestDelegate* delegate)
{
    m_delegate = delegate;
    // Kept beside the raw pointer, so that getDelegate() can give null once the delegate's life
    // has ended.
    m_delegateLife = delegate ? delegate->getLife() : std::weak_ptr<const void>();
}

void CWebRequestBase::setServiceURL(const char* url)
{
    m_serviceURL = url ? url : "";
}

void CWebRequestBase::setHttpsMode(bool https)
{
    const std::string from = https ? "http:" : "https:";
    if (m_serviceURL.starts_with(from))
        m_serviceURL.replace(0, from.size(), https ? "https:" : "http:");
}

void CWebRequestBase::setRequestType(const char* type)
{
    m_requestType = type ? type : "";
}

void CWebRequestBase::addHeader(const char* line)
{
    if (line && *line)
        m_headers.emplace_back(line);
}

void CWebRequestBase::removeHeader(const char* text)
{
    // Matches any part of a line, so "Accept" also removes "Accept-Encoding: gzip".
    if (text && *text)
        std::erase_if(m_headers, [text](const std::string& line) { return line.find(text) != line.npos; });
}

void CWebRequestBase::setPostData(const char* bytes, size_t length)
{
    m_postData.clear();
    appendPostData(bytes, length);
}

void CWebRequestBase::appendPostData(const char* bytes, size_t length)
{
    appendPostData(m_postData, bytes, length);
}

void CWebRequestBase::appendPostData(std::vector<char>& body, const char* bytes, size_t length)
{
    if (bytes)
        body.insert(body.end(), bytes, bytes + length);
}

void CWebRequestBase::setContentType(const char* type)
{
    m_contentType = type ? type : "";
}

void CWebRequestBase::setError(int category, int code, const char* message)
{
    if (!m_error)
        m_error = std::make_unique<CError>();
    m_error->set(category, code, message);
}

void CWebRequestBase::resetError()
{
    if (m_error)
        m_error->reset();
}

bool CWebRequestBase::hasError() const
{
    // The error object stays after resetError(), so its code decides and not its presence.
    return m_error && m_error->getErrorCode();
}

void CWebRequestBase::reset()
{
    m_responseData.clear();
    resetError();
    m_retryFlag = false;
}
}
