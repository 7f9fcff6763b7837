#pragma once

#include <cstddef>
#include <cstdint>
#include <iosfwd>
#include <memory>
#include <string>
#include <vector>

namespace Zentik
{
class CError;
class IWebRequestDelegate;

enum WebMethod : int
{
    WebMethodGet,
    WebMethodPost,
    WebMethodPut
};

/// One HTTP request with its answer, retries and error.
class CWebRequestBase
{
public:
    CWebRequestBase();
    virtual ~CWebRequestBase();
    CWebRequestBase(const CWebRequestBase&) = delete;
    CWebRequestBase& operator=(const CWebRequestBase&) = delete;

    /// Appends the body of a POST.
    virtual void writeParametersPost(std::vector<char>& body);
    virtual void setServiceURL(const char* url);

    /// Null once the delegate is gone.
    virtual IWebRequestDelegate* getDelegate() const { return m_delegateLife.expired() ? nullptr : m_delegate; }
    virtual void setDelegate(IWebRequestDelegate* delegate);
    /// Retries that are still allowed.
    virtual uint8_t getRetryCount() const { return m_retryCount; }
    virtual void setRetryCount(uint8_t count) { m_retryCount = count; }
    /// The class of workers that makes the transfer.
    virtual uint8_t getPriority() const { return m_priority; }
    virtual void setPriority(uint8_t priority) { m_priority = priority; }
    virtual WebMethod getWebMethod() const { return m_webMethod; }
    virtual void setWebMethod(WebMethod method) { m_webMethod = method; }
    /// The caller's, who also frees it.
    virtual void* getUserData() const { return m_userData; }
    virtual void setUserData(void* data) { m_userData = data; }

    const std::string& getServiceURL() const { return m_serviceURL; }
    const std::string& getRequestType() const { return m_requestType; }
    void setRequestType(const char* type);
    void setPostData(const char* bytes, size_t length);

    /// Followed by one zero byte.
    std::vector<char>& getResponseData() { return m_responseData; }

    /// Null keeps the message.
    void setError(int category, int code, const char* message);
    CError* getError() const { return m_error.get(); }
    bool hasError() const;

private:
    IWebRequestDelegate* m_delegate = nullptr;
    std::weak_ptr<const void> m_delegateLife;
    uint8_t m_retryCount = 3;
    uint8_t m_priority = 1;
    WebMethod m_webMethod = WebMethodGet;
    void* m_userData = nullptr;
    std::string m_requestType;
    std::string m_serviceURL;
    std::vector<char> m_postData;
    std::vector<char> m_responseData;
    std::unique_ptr<CError> m_error;
};
}
