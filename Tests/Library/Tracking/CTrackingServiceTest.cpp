#include "Library/Tracking/CTrackingService.h"

#include "Library/Debugging/CError.h"

#include <gtest/gtest.h>

#include <string>

using namespace Zentik;

TEST(CTrackingService, TellsEveryConsumer)
{
    class Consumer : public ITrackingConsumer
    {
    public:
        explicit Consumer(std::string& heard) : m_heard(heard) {}
        void onEvent(const char* name, unsigned value) override { hear(name + std::to_string(value)); }
        void onEvent(IEvent* event, unsigned value) override { hear(event->getName() + std::to_string(value)); }
        void open() override { hear("open"); }
        void pause() override { hear("pause"); }
        void resume() override { hear("resume"); }
        void close() override { hear("close"); }
        void setUserId(const char* id) override { hear(id); }

    private:
        void hear(const std::string& what) { m_heard += what + " "; }
        std::string& m_heard;
    };

    std::string heard;
    CTrackingService service;
    service.addConsumer(new Consumer(heard));
    service.addConsumer(new Consumer(heard));
    service.start();
    service.fire("level2", 1);
    CError error;
    service.fire(&error, 3);
    service.pause();
    service.resume();
    service.setUserId("me");
    service.stop();
    EXPECT_EQ(heard, "open open level21 level21 Error3 Error3 pause pause resume resume me me close close ");
}
