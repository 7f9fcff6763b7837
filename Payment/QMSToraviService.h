#pragma once

#include <string>

/// The publisher's account-and-payment service.
class QMSToraviService
{
public:
    static QMSToraviService* getInstance();
    virtual ~QMSToraviService() = default;

    virtual void initialize();
    /// The channel that the game was got from, 0 for none.
    virtual int getChannelId();
    virtual std::string getChannelName();
};
