#pragma once
#include <curl/curl.h>

// One job of libcurl. All of them share one loop, which deliverOutside() turns.
class Transfer {
public:
    Transfer();
    virtual ~Transfer();  // gives the job up
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

protected:
    template <class Value>
    void set(CURLoption option, Value value) {
        curl_easy_setopt(_handle, option, value);
    }
    void start();
    void stop();
    CURL* handle() const { return _handle; }

private:
    friend void deliverOutside();
    virtual void ended(CURLcode) = 0;  // called inside the loop: only notes what happened

    CURL* _handle;
    bool _running = false;
};
