#pragma once

#include "Engine/Base/Object.h"
#include "Library/Threading/QMCondition.h"
#include "Library/Threading/QMMutex.h"

#include <deque>
#include <vector>

class QMPingRequest;

/// Measures how long servers take to answer, one request after the other on a thread of its own.
class QMPing : public engine::Object
{
public:
    /// Made on first use, on the main thread, and never destroyed.
    static QMPing* getInstance();

    /// Takes over the request. Its callback comes on the main thread, and then it is deleted.
    void sendPing(QMPingRequest* request);

    /// Called every frame.
    void dispatchResponseCallbacks(float);

private:
    QMPing();

    static void threadEntry();
    /// Waits for the next request.
    QMPingRequest* fetchRequest();

    Zentik::QMCondition m_arrived;
    Zentik::QMMutex m_requestMutex;
    std::deque<QMPingRequest*> m_requests;
    Zentik::QMMutex m_doneMutex;
    std::vector<QMPingRequest*> m_done;
};
