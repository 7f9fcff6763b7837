#pragma once

#include <string>

namespace Zentik
{
/// Today's date, and spans of time as texts.
class CDateTime
{
public:
    virtual ~CDateTime() = default;

    virtual const char* getUTCNow() = 0;
    /// The local date, such as "2016-05-31".
    virtual void getCurrentDate(std::string& date);

    /// "hours:minutes:seconds", with days in front when asked for. Lasts until the end of the frame.
    static const char* getTimeSpanString(int seconds, bool withDays);
};
}
