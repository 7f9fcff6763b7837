#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <sstream>
#include <string>
#include <vector>

namespace Zentik
{
class CError;
class IWebRequestDelegate;
class QMHttpTask;

enum WebMethod : int
{
    WebMethodGet,
    WebMethodPost,
    WebMethodPut
};

/// Kind of network that a request went over. The caller's numbers.
enum NetworkType : int
{
    NetworkTypeUnknown = -1
};

/// One HTTP request with its answer, retries and error. Sending it hands over its ownership. It belongs to a worker
/// thread until its delegate is told of the end.
class CWebRequestBase
{
public:
    CWebRequestBase();
    virtual ~CWebRequestBase();
    CWebRequestBase(const CWebRequestBase&) = delete;
    CWebRequestBase& operator=(const CWebRequestBase&) = delete;

    // What a kind of request changes. Writing, receive() and postSuccess() happen on a worker thread.

    /// Appends the body of a POST.
    virtual void writeParametersPost(std::vector<char>& body);
    /// Writes what follows the URL of a GET.
    virtual void writeParameters(std::stringstream&) {}
    /// Takes a piece of the answer. False ends the transfer.
    virtual bool receive(const char* bytes, size_t length);
    /// In bytes.
    virtual size_t getResponseSize() const { return m_responseData.empty() ? 0 : m_responseData.size() - 1; }
    /// Before the failed request is reset and sent again, from any thread.
    virtual void preRetry() {}
    /// After the reset, when it is about to go. Uses up one retry.
    virtual void endRetry() { ++m_retriedCount; }
    /// The request succeeded, but not at the first attempt.
    virtual void onRetrySuccess() {}
    virtual bool canRetry() { return getRetriedCount() < getRetryCount(); }
    /// The server will never answer this request in another way. No retry is left, unless there are other servers.
    virtual void onRefused() { setRetryCount(0); }
    /// Makes the next attempt.
    virtual QMHttpTask* createTask(bool async);
    /// The transfer succeeded. Setting the retry flag here makes it a failure.
    virtual void postSuccess() {}
    virtual void setServiceURL(const char* url);
    /// Reports the request to the monitoring, just before its delegate is told.
    virtual void logToRUM() {}
    virtual void resolveIpAddress() {}

    /// Null once the delegate is gone.
    virtual IWebRequestDelegate* getDelegate() const { return m_delegateLife.expired() ? nullptr : m_delegate; }
    virtual void setDelegate(IWebRequestDelegate* delegate);
    /// Retries that are allowed in all.
    virtual uint8_t getRetryCount() const { return m_retryCount; }
    virtual void setRetryCount(uint8_t count) { m_retryCount = count; }
    /// Retries that were made.
    virtual unsigned getRetriedCount() const { return m_retriedCount; }
    virtual void setRetriedCount(unsigned count) { m_retriedCount = count; }
    virtual int getRetryFallbackIndex() const { return m_retryFallbackIndex; }
    virtual void setRetryFallbackIndex(int index) { m_retryFallbackIndex = index; }
    /// The class of workers that makes the transfer.
    virtual uint8_t getPriority() const { return m_priority; }
    virtual void setPriority(uint8_t priority) { m_priority = priority; }
    virtual WebMethod getWebMethod() const { return m_webMethod; }
    virtual void setWebMethod(WebMethod method) { m_webMethod = method; }
    /// The caller's, who also frees it.
    virtual void* getUserData() const { return m_userData; }
    virtual void setUserData(void* data) { m_userData = data; }
    virtual NetworkType getNetworkType() const { return m_networkType; }
    virtual void setNetworkType(NetworkType type) { m_networkType = type; }
    /// Milliseconds that the last transfer took.
    virtual unsigned getLatency() const { return m_latency; }
    virtual void setLatency(unsigned milliseconds) { m_latency = milliseconds; }
    /// Bytes of the last POST body.
    virtual unsigned getRequestSize() const { return m_requestSize; }
    virtual void setRequestSize(unsigned bytes) { m_requestSize = bytes; }
    virtual bool getEnableVerification() const { return m_enableVerification; }
    virtual void setEnableVerification(bool enabled) { m_enableVerification = enabled; }
    virtual bool getEnableFallbackURL() const { return m_enableFallbackURL; }
    virtual void setEnableFallbackURL(bool enabled) { m_enableFallbackURL = enabled; }
    /// Set when the last attempt failed. A delegate that finds an answer wrong sets it itself.
    virtual bool getRetryFlag() const { return m_retryFlag; }
    virtual void setRetryFlag(bool failed) { m_retryFlag = failed; }
    /// Whether the server is asked how old the document is.
    virtual bool getAskForFileTime() const { return m_askForFileTime; }
    virtual void setAskForFileTime(bool asks) { m_askForFileTime = asks; }
    /// Seconds since 1970, -1 when the server didn't say.
    virtual long getFileTime() const { return m_fileTime; }
    virtual void setFileTime(long seconds) { m_fileTime = seconds; }

    const std::string& getServiceURL() const { return m_serviceURL; }
    /// Switches between "http:" and "https:".
    void setHttpsMode(bool https);
    /// Tells the client and the server's filters what the request is for.
    const std::string& getRequestType() const { return m_requestType; }
    void setRequestType(const char* type);
    bool isLoggingRequest() const { return m_requestType == "logging_request"; }

    /// Whole lines, "name: value". Null and empty ones change nothing.
    void addHeader(const char* line);
    /// Every line with the text anywhere in it.
    void removeHeader(const char* text);
    int getHeaderCnt() const { return static_cast<int>(m_headers.size()); }
    const std::string& getHeader(int index) const { return m_headers.at(static_cast<size_t>(index)); }

    void setPostData(const char* bytes, size_t length);
    void appendPostData(const char* bytes, size_t length);
    static void appendPostData(std::vector<char>& body, const char* bytes, size_t length);
    /// The body of a PUT.
    std::stringstream* getContentPtr() { return &m_content; }

    /// Followed by one zero byte.
    std::vector<char>& getResponseData() { return m_responseData; }
    const char* getResponseDataString() const { return m_responseData.empty() ? "" : m_responseData.data(); }
    /// The response's own.
    const std::string& getContentType() const { return m_contentType; }
    void setContentType(const char* type);

    /// Null keeps the message.
    void setError(int category, int code, const char* message);
    /// Null until there was an error.
    CError* getError() const { return m_error.get(); }
    void resetError();
    bool hasError() const;

    /// Forgets the last answer.
    void reset();

    /// What the last response set, as "name=value".
    std::vector<std::string> getCookie() const { return m_cookies; }
    void addCookie(const std::string& cookie) { m_cookies.push_back(cookie); }
    /// Empty: no kind of request resolves its server's address.
    const std::string& getIpAddress() const { return m_ipAddress; }

    void dump(const char*, int) {}

private:
    IWebRequestDelegate* m_delegate = nullptr;
    std::weak_ptr<const void> m_delegateLife;
    uint8_t m_retryCount = 3;
    unsigned m_retriedCount = 0;
    int m_retryFallbackIndex = -1;
    uint8_t m_priority = 1;
    WebMethod m_webMethod = WebMethodGet;
    void* m_userData = nullptr;
    NetworkType m_networkType = NetworkTypeUnknown;
    unsigned m_latency = 0;
    unsigned m_requestSize = 0;
    bool m_enableVerification = false;
    bool m_enableFallbackURL = true;
    bool m_retryFlag = false;
    bool m_askForFileTime = false;
    long m_fileTime = 0;
    std::string m_requestType;
    std::string m_serviceURL;
    std::string m_contentType;
    std::vector<std::string> m_headers;
    std::vector<char> m_postData;
    std::vector<char> m_responseData;
    std::stringstream m_content;
    std::unique_ptr<CError> m_error;
    std::string m_ipAddress;
    std::vector<std::string> m_cookies;
};
}
