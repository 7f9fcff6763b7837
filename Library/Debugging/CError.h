#pragma once

#include "Library/Tracking/IEvent.h"
#include "Library/Util/CNameValueCollection.h"

namespace Zentik
{
/// A failure as a value: a category of LogCategory, a code of the layer that found it, and named details.
class CError : public CNameValueCollection, public IEvent
{
public:
    explicit CError(int category = 0, int code = 0) : m_errorCode(code), m_category(category) {}

    const char* getName() override { return "Error"; }
    void writeUserInfo(CNameValueCollection* details) override;

    virtual int getErrorCode() const { return m_errorCode; }
    virtual void setErrorCode(int code) { m_errorCode = code; }
    virtual int getCategory() const { return m_category; }
    virtual void setCategory(int category) { m_category = category; }

    /// Null keeps the message.
    void set(int category, int code, const char* message);
    void setMessage(const char* message);
    /// Empty when there is none.
    const char* getMessage() const;
    void reset();

    /// Appends the error as a text for logs.
    void writeTo(std::stringstream& out) const;

private:
    int m_errorCode;
    int m_category;
};
}
