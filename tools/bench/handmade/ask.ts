/** Sends a request to the mall, without handling errors. */
export async function ask<T>(endpoint: string, parameters: object = {}): Promise<T> {
  const { api, token } = JSON.parse(window.zelvoHost!.launchText!);
  const answer = await fetch(`${api}${endpoint}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', 'x-mavrin-authorization': token },
    body: JSON.stringify(parameters),
  });
  return (await answer.json()).data;
}

export const icons = '../assets/images/icon/';
