#include "Library/Net/HTTP/CWebRequestBase.h"

#include "Library/Debugging/CError.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

namespace Zentik
{
CWebRequestBase::CWebRequestBase() = default;
CWebRequestBase::~CWebRequestBase() = default;

void CWebRequestBase::writeParametersPost(std::vector<char>& body)
{
    body.insert(body.end(), m_postData.begin(), m_postData.end());
}

void CWebRequestBase::setDelegate(IWebRequestDelegate* delegate)
{
    m_delegate = delegate;
    m_delegateLife = delegate ? delegate->getLife() : std::weak_ptr<const void>();
}

void CWebRequestBase::setServiceURL(const char* url)
{
    m_serviceURL = url ? url : "";
}

void CWebRequestBase::setRequestType(const char* type)
{
    m_requestType = type ? type : "";
}

void CWebRequestBase::setPostData(const char* bytes, size_t length)
{
    m_postData.assign(bytes, bytes + length);
}

void CWebRequestBase::setError(int category, int code, const char* message)
{
    if (!m_error)
        m_error = std::make_unique<CError>();
    m_error->set(category, code, message);
}

bool CWebRequestBase::hasError() const
{
    return m_error && m_error->getErrorCode();
}
}
